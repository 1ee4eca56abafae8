/*
 * Offers world effects as buttons and lets the pointer disturb water. Started turns Actions into
 * buttons, and each button works out its positions when it is clicked, so effects appear before
 * the eye as it stands then. Step casts a ray through the pointer every frame, shows the outline
 * while the ray meets a Wave, and passes a left click on to that wave.
 */
namespace Linxi.Game;

/// <summary>
/// The other panel of the scene "_effects": what bends the air, rises from the ground, glows or darkens the street.
/// </summary>
public sealed class WorldEffectPanel : Component
{
    const float Reach = 100, SlowMotion = 0.2f;

    public ScreenEffect screenEffect;
    public Camera eye;
    public Grid world;
    public SceneObject actionTemplate;
    public Wave puddle;
    public CutLineView outline;
    public MeshFogControl dust;
    public SceneObject blood, body;

    /// <summary>Objects from which the street can be seen.</summary>
    public SceneObject views;

    /// <summary>
    /// Raised before use, so the first press shows child 1, and child 0 comes after the last.
    /// </summary>
    int view;

    /// <summary>
    /// Each read builds a new list. The glow entries follow bloomsList as it stands at that moment,
    /// so it must be filled before Started runs.
    /// </summary>
    public IEnumerable<(string Name, Action Run)> Actions =>
    [
        ("Next view", ShowNextView),
        ("Hot air", () => screenEffect.CreateAirEffect(AirDistortEffect.HotAir, new() { pos = Ahead(12), duration = 6 })),
        ("Shock wave", () => screenEffect.CreateAirEffect(
            AirDistortEffect.BombWave, new() { pos = Ahead(14), scale = 16, duration = 0.7f })),
        ("Light line", () => screenEffect.CreateAirEffect(
            AirDistortEffect.LightLine, new() { From = Ahead(14, -9), To = Ahead(14, 9), duration = 4 })),
        ("Dismiss", () => screenEffect.CreateAirEffect(
            AirDistortEffect.DismissCircle, new() { pos = Chest, scaleV3 = new(2), duration = 1.6f })),
        ("Roar", () => screenEffect.PlayBossFaceAirEffect()),
        ("Sprint", () => screenEffect.PlayHeroRunAirEffect()),
        ("Dust", () => dust.Burst()),
        ("Darkness", ToggleDarkness),
        .. screenEffect.bloomsList.Select(curve => ("Glow: " + curve.name, (Action)(() => screenEffect.PlayBloom(curve.name)))),
        ("Blood", () => blood.Active = !blood.Active),
        ("Drops", () => puddle.random()),
        ("Slow motion", () => Time.Scale = Time.Scale == 1 ? SlowMotion : 1),
    ];

    Vector3 Chest => body.Position + new Vector3(0, 1.8f, 0);

    protected override void Started() => ActionButtons.Fill(world, actionTemplate, Actions);

    protected override void Step()
    {
        // Turns pixels into fractions of the screen and flips Y: a quarter of the height becomes
        // 0.75.
        var pointer = new Vector2(Input.MousePosition.X / Screen.Width, 1 - Input.MousePosition.Y / Screen.Height);
        var (origin, direction) = eye.RayThrough(pointer);
        var hit = Physics.Raycast(origin, direction, Reach, LayerMask.All);
        // Null both when nothing is hit and when the object hit has no Wave. A non-null water thus
        // proves that hit has a value for the click below.
        var water = hit?.Object.Get<Wave>();
        outline.On = water != null;
        if (Input.WentDown(Key.MouseLeft)) water?.AffectOnWorld(hit!.Value.Point);
    }

    /// <summary>
    /// A negative across lies to the left: the light line runs from 9 left to 9 right, 14 ahead.
    /// </summary>
    Vector3 Ahead(float distance, float across = 0) =>
        eye.Owner.Position + eye.Owner.Forward * distance + eye.Owner.Right * across;

    void ShowNextView()
    {
        var from = views.Children[++view % views.Children.Count];
        (eye.Owner.Position, eye.Owner.Rotation) = (from.Position, from.Rotation);
    }

    static void ToggleDarkness()
    {
        // Does nothing without a DarkenScene, or when it would darken but the scene has no
        // "walker2".
        if (DarkenScene.INSTANCE is not { } darkness) return;
        if (darkness.currentState is DarkenScene.STATE.START or DarkenScene.STATE.RUN) darkness.ReturnNormal();
        else if (Scene.Find("walker2") is { } walker) darkness.TurnBlack(walker);
    }
}

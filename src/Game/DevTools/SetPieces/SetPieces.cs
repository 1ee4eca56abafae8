/*
 * Ties keys to actions that stage throws, effects, camera moves and scripted scenes around the
 * hero. Started fills the table of keys, adds the joystick and writes the legend from that same
 * table. Step then refills the hero's health, runs the action of each key that went down and lets
 * him walk. The actions reach hero and camera through their singletons, so both must exist by
 * then.
 */
namespace Linxi.Game;

/// <summary>
/// The scene "_setpieces": a key for everything that missions are staged with, and arrow keys to walk. The hero cannot die there.
/// </summary>
public sealed partial class SetPieces : StgPrefabAbs
{
    const float Distance = 34, Height = 5;

    /// <summary>The things that enemies throw, with the arc and the speed.</summary>
    static readonly (string Name, float Arc, float Speed)[] throws =
    [
        ("ZombieGrenade", -20, 20), ("ZombieSpitBall", -7, 20),
        ("BossBrick", -20, 40), ("BossFireHose", -20, 40), ("BossRock", -20, 20),
    ];

    /// <summary>The columns of the legend.</summary>
    public Label[] help;

    /// <summary>
    /// The last object spawned under each name. An entry may outlive its object, which is why
    /// readers pass it through Alive first.
    /// </summary>
    readonly Dictionary<string, SceneObject> placed = [];
    (Key Key, string What, Action Do)[] pieces = [];

    /// <summary>
    /// Looked up at each access instead of being stored, so a new instance is picked up at once.
    /// </summary>
    static HeroController Hero => HeroController.INSTANCE!;
    static GameCameraController Rig => GameCameraController.INSTANCE!;
    static SceneObject Eye => Rig.mainCameraTrans;

    /// <summary>Throws a thing at the hero from down the street, as an enemy would.</summary>
    public static GameItemZombieThrow Throw(string name)
    {
        // A name that is not in the table gives the default tuple, with arc and speed 0, so a new
        // kind of throw needs its entry there first.
        var (_, arc, speed) = Array.Find(throws, entry => entry.Name == name);
        // The view's direction is flattened before it is normalized, so looking up or down does
        // not change the distance: the start lies 34 along the ground and 5 up from the hero.
        var from = Hero.Owner.Position + Eye.Forward.Flat.Normalized * Distance + Vector3.UnitY * Height;
        var thrown = PrefabResources.Spawn($"Add/{name}", from)!.Require<GameItemZombieThrow>();
        // A boss prop is given the hero's object to trace, with an offset of 3 in height. The
        // others get a fixed point, one unit from the eye towards the place of the throw.
        if (thrown is GameItemBossProp) thrown.ThrowTrace(Hero.Owner, from, Hero.Owner, new(0, 3, 0), arc, speed);
        else thrown.Throw(Hero.Owner, from, Eye.Position + (from - Eye.Position).Normalized, arc, speed);
        return thrown;
    }

    protected override void Started()
    {
        // The order counts, as the legend is cut into columns in this order.
        pieces =
        [
            (Key.G, "grenade", () => Throw("ZombieGrenade")),
            (Key.H, "spit ball", () => Throw("ZombieSpitBall")),
            (Key.J, "brick", () => Throw("BossBrick")),
            (Key.K, "fire hose", () => Throw("BossFireHose")),
            (Key.L, "rock", () => Throw("BossRock")),
            (Key.S, "lightning", Thunderstorm.Strike),
            (Key.A, "a sentence", ShowSentence),
            (Key.B, "a brick knocks him off the roof", KnockOffRoof),
            (Key.M, "scripted move, to the next point", Move),
            (Key.N, "the boss lands before him", () => Land(3)),
            (Key.V, "behind him", () => Land(-3)),
            (Key.C, "the five styles of shot", ShowShots),
            (Key.X, "the six easings of a flight", Fly),
            (Key.O, "a way round a blocked edge", () => Place("Route")),
            (Key.P, "clears the edge", ClearEdge),
            (Key.U, "up a wall", () => Place("Wall")),
            (Key.T, "the five tweens", PlayTweens),
            (Key.Y, "a graph scores and sorts", () => Place("Graph")),
            (Key.I, "pop-ups over the street", ShowPopUps),
            (Key.E, "the view chases a rock", ChaseRock),
            (Key.Z, "the ground heaves", Heave),
            (Key.W, "the view falls to the ground", () => Rig.TweenToGround(Eye.Right)),
            (Key.D, "and gets up", Rig.TweenToUp),
            (Key.Digit3, "a blow throws it back", () => Rig.TweenParentBackward(2, 0.2f)),
            (Key.Digit4, "a drag turns his body or the view", Rig.ChangeHorizontalRotation),
            (Key.Digit5, "the music slows down", () => AudioManager.INSTANCE.TweenPitch(0.7f)),
            (Key.Digit6, "and gets faster", () => AudioManager.INSTANCE.TweenPitch(1.1f)),
            (Key.Digit7, "a sound, even with sound off", () => AudioManager.INSTANCE.PlayIgonreSettings("Effect/medal")),
        ];
        AddJoyStick();
        // Zip stops at the shorter side, so the legend is complete when the number of columns
        // divides that of the pieces: 28 pieces on 4 labels make chunks of 7. The last character
        // of the key's name turns Digit3 into 3 and leaves G as it is.
        foreach (var (column, part) in help.Zip(pieces.Chunk(pieces.Length / help.Length)))
            column.Text = string.Join('\n', part.Select(piece => $"{piece.Key.ToString()[^1]}   {piece.What}"));
    }

    protected override void Step()
    {
        // While time stands still, neither the keys nor walking have an effect.
        if (Time.Stopped) return;
        // Refilled in each running step, so damage cannot add up from one step to the next.
        Hero.hp = HeroController.maxHp;
        foreach (var (key, _, act) in pieces)
            if (Input.WentDown(key)) act();
        Walk();
    }

    /// <summary>Places a piece, in place of the same one from before.</summary>
    SceneObject Place(string name)
    {
        // Destroyed at once, so that the old piece is gone before its successor is spawned.
        placed.GetValueOrDefault(name).Alive()?.DestroyNow();
        var piece = placed[name] = PrefabResources.Spawn($"Dev/SetPieces/{name}")!;
        // Only pieces with such a component at their root need starting; the others are just
        // placed.
        piece.Get<StgPrefabAbs>()?.Show();
        return piece;
    }
}

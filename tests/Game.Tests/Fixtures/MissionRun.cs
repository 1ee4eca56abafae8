using Linxi.Bot;

namespace Linxi.Game.Tests;

/// <summary>A real mission in the town's street, from a script written in the test, loaded as the menu would load it.</summary>
class MissionRun : HeadlessRun
{
    public const string ScriptFile = "bundles/_StgDatas_0/Test.xml";

    /// <summary>Returns when the weapon is in hand. The hero stands at the origin and looks along x.</summary>
    public MissionRun(string events = Script.LongWait, string goal = Script.NoGoal, string weapons = "M629", int seed = 0,
        string? saveFolder = null, Action? beforeLoading = null, CMissionName kind = CMissionName.MainLine,
        params (string Name, string Text)[] files)
        : base(HeadlessGame.Options() with { Seed = seed, SaveFolder = saveFolder },
            [.. FixedBalance.Files, (ScriptFile, Script.Whole(events, goal)), .. files])
    {
        Profile.LoadAll();
        Constants.isTutorial = false;
        beforeLoading?.Invoke();
        (Choice() with { Kind = kind, ScriptBundle = ScriptFile.Split('/')[1] }).Start(weapons.Split(','));
        Until(() => HeroController.INSTANCE != null && Scene.All<LoadingScreen>().Count == 0);
    }

    public HeroController Hero => HeroController.INSTANCE!;
    public GameWeapon Weapon => GameWeapon.Current!;
    public GameCameraController Rig => GameCameraController.INSTANCE!;

    /// <summary>The first story mission, with the test's script in place of its own.</summary>
    public static MissionChoice Choice(string script = "Test") =>
        new(0, CMissionName.MainLine, 0,
            new StgDataConfigure { configureName = script, baseReward = 300, _weaponDamageReduce = 404 });

    /// <summary>Aims at the point with the mouse, and returns the angle by which the next step will turn the camera.</summary>
    public float PointAt(Vector3 point)
    {
        var camera = Rig.mainCameraTrans;
        var direction = point - camera.Position;
        var turn = new Vector2(Geometry.Wrap180(direction.Yaw - camera.Forward.Yaw), camera.Forward.Pitch - direction.Pitch);
        Input.Post(InputEvent.MouseMoved(turn / Rig.DegreesPerCount));
        return turn.Length();
    }

    /// <summary>
    /// Waits for that many enemies, with the hero's back to them. Before his eyes they would come from behind the next corner.
    /// </summary>
    public void UntilBorn(int count)
    {
        Rig.mainCameraTrans.LocalEuler = new(0, 180, 0);
        Until(() => StgZombieBornDealer.zombies.Count >= count);
        Rig.mainCameraTrans.LocalEuler = Vector3.Zero;
    }

    public void GiveUp()
    {
        Tap(Key.Escape);
        Play(0.5f);
        Click("quitButtonObj");
    }

    /// <summary>Plays until the mission has ended and tells whether it was won.</summary>
    public bool PlayToEnd(float within = 60)
    {
        Until(() => Hero.isLoaded, within);
        return Constants.IsMissionComplete;
    }
}

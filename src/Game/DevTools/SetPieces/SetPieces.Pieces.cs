/*
 * Stages the pieces that the key table of this class calls. Some methods spawn prefabs and effects
 * at fixed points of the street, others hand tasks to the camera or to the scripted move. Those
 * that go through Place or the placed dictionary replace or reuse their object when the key is
 * pressed again. Walk is the exception: Step calls it in each running step, not on a key press.
 */
namespace Linxi.Game;

// The methods behind the keys.
public sealed partial class SetPieces
{
    static readonly Vector3 Roof = new(44, 12, 12.5f), Street = new(50, 0, -1), InTheWay = new(57.5f, 0, -1);

    /// <summary>
    /// LINEAR and ROTATE get zero vectors; the custom styles bring their own pair of positions,
    /// shares or angles.
    /// </summary>
    static readonly (CameraFocusStyle Style, Vector3 From, Vector3 To)[] shots =
    [
        (CameraFocusStyle.LINEAR, default, default),
        (CameraFocusStyle.ROTATE, default, default),
        (CameraFocusStyle.CUSTOM_POSITION_VALUE, new(-4, 5, 9), new(2, 3, 4)),
        (CameraFocusStyle.CUSTOM_POSITION_PERCENT, new(0, 0.1f, 2), new(1, 1, 1.2f)),
        (CameraFocusStyle.CUSTOM_ROTATION_VALUE, new(0, -90, 0), new(0, 90, 0)),
    ];

    static void KnockOffRoof()
    {
        Hero.agent.On = false;
        Hero.Owner.Position = Roof;
        Hero.Owner.Euler = new(0, 180, 0);
        Eye.LocalEuler = Vector3.Zero;
        PrefabResources.Spawn("Item/HeroFall", Street)!.Add(new DestroySelf { destroyTime = 2 });
        // Comes last because Throw reads the hero's position and the view's direction, both of
        // which have just been set.
        Throw("BossBrick");
    }

    static void ShowPopUps()
    {
        GameMenuHeadshotEffect.Show(Street + new Vector3(0, 6, 0));
        GameMenuKillSpecialEffect.Show(Street + new Vector3(0, 3, 4), "jumper");
        GameMenuContinuousKillEffect.Show(Street + new Vector3(0, 3, -4), 3);
        GameMenuTextEffect.Show(Street + new Vector3(0, 2, 0), "over the street");
        GameItemGotEffect.Show("gamemenu_ammobox", "+18", Street + new Vector3(0, 3, 2));
    }

    static void ShowSentence() =>
        GameMenuInfoView.Create()?.ShowSentence("icon_goal", "Walk", "arrow keys, or a drag at the lower left");

    static void Walk()
    {
        // Opposite keys cancel out: Left and Right together give 1 - 1 = 0, and a zero direction
        // is not passed on.
        static int Axis(Key less, Key more) => (Input.IsDown(more) ? 1 : 0) - (Input.IsDown(less) ? 1 : 0);
        var direction = new Vector2(Axis(Key.Left, Key.Right), Axis(Key.Down, Key.Up));
        if (direction != Vector2.Zero) Rig.OnHeroTouchMove(direction);
    }

    /// <summary>Adds a joystick, which the mouse reaches while Alt is held.</summary>
    static void AddJoyStick()
    {
        var pad = PrefabResources.Spawn("Dev/SetPieces/JoyStick", parent: GameMenu.INSTANCE!.uiCamera.Owner)!;
        var stick = pad.GetBelow<GameJoyStick>()!;
        stick.InitByTouchPad(pad.GetBelow<GameCameraTouchPad>()!);
        // The stick feeds the same handler as the arrow keys, so both ways of walking behave
        // alike.
        stick.moveDelegate = Rig.OnHeroTouchMove;
    }

    static void ChaseRock() => CameraFollowEffect.Create(Throw("BossRock").Owner, scale: 0.3f, speed: 4);

    static void Heave() => new SceneObject("earthquake").Add<CameraFall>().Owner.Add(new DestroySelf { destroyTime = 4 });

    static void ClearEdge() => PrefabResources.Spawn("Item/RemoveObstacle", InTheWay)!.Require<StgPrefabAbs>().Show();

    void Move()
    {
        // Without a registered path, or with no connection left on it, the press places the arena
        // afresh instead of moving.
        if (ZombiePath.allDict.GetValueOrDefault("customHeroMove")?.currentConnection is { } next)
            CustomHeroMove.INSTANCE!.MoveTo(next.to);
        else Place("Arena");
    }

    /// <summary>
    /// The sign of the distance picks the side: 3 puts the boss in front of the view, -3 behind it.
    /// The arena is placed only if no scripted move exists yet.
    /// </summary>
    void Land(float ahead)
    {
        var move = CustomHeroMove.INSTANCE ?? Place("Arena").Require<CustomHeroMove>();
        // Created once for each scripted move; later presses only shift it.
        move.boss ??= new SceneObject("boss");
        move.boss.Position = Eye.Position + Eye.Forward * ahead;
        move.DoFall();
    }

    void ShowShots()
    {
        // A living target from an earlier press is used again; a survivor is spawned only when
        // there is none.
        var target = placed["target"] = placed.GetValueOrDefault("target").Alive()
            ?? PrefabResources.Spawn("Item/Survivor", new(54, 0, 1), Quaternion.FromEuler(0, 270, 0))!;
        foreach (var (style, from, to) in shots)
            CameraFocus.INSTANCE!.CameraLook(target, style, taskTag: style.ToString(), fromV3: from, toV3: to, duration: 3);
    }

    void Fly()
    {
        var path = Place("Flight").Require<ZombiePath>();
        // One press hands over a flight for each easing, all along the same freshly placed path.
        foreach (var method in Enum.GetValues<CameraDragFocus.Method>())
            CameraDragFocus.INSTANCE!.StartTask(path, 3, 0.5f, 0, isSkipBack: true, isSmoothStartEnd: false, method);
    }

    void PlayTweens()
    {
        var things = Place("Tweens");
        AbsTween.Begin<CTweenPosition>(things.Child("position")!, 4, delay: 0.5f);
        // Takes the tween that is already on the eye, so that repeated presses do not pile up
        // components. Its range is set before Begin starts it.
        var zoom = Eye.Get<CTweenFieldOfView>() ?? Eye.Add<CTweenFieldOfView>();
        zoom.fromV1 = GameCameraController.NormalFov;
        zoom.toV1 = GameCameraController.NormalFov / 2;
        zoom.reverseType = ReverseType.Mirror_Reverse;
        AbsTween.Begin<CTweenFieldOfView>(Eye, 2, delay: 4);
    }
}

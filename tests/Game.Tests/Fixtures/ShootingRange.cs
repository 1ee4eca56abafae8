namespace Linxi.Game.Tests;

/// <summary>A mission on a bare floor, with a weapon that is equipped, idle and deals the damage of its stat sheet.</summary>
sealed class ShootingRange : MissionRun
{
    public static readonly Vector3 Eye = new(0, 3.3f, 0);

    static readonly (string, string) Level = ("bundles/_SceneCity01Night/City01Night.xml", """
        <Scene>
          <NavSurface name="walk" path="City01_walk"/>
          <BoxCollider name="floor" layer="Scene" tag="SceneCollider" size="400 2 400" center="0 -1 0"/>
        </Scene>
        """);

    public ShootingRange(string weapons = "M629", string events = "", Action? before = null, params (string, string)[] files)
        : base(events + Script.LongWait, weapons: weapons, beforeLoading: () => Prepare(before), files: [Level, .. files])
    {
        foreach (var gun in Weapons.weapons.Cast<GameWeaponGun>())
            gun.Fired += () => Shots.Add(Time.Steps);
        Until(() => Gun.state == GameWeaponGun.State.IDLE);
    }

    public GameWeaponController Weapons => Hero.weaponController;
    public GameWeaponGun Gun => (GameWeaponGun)Weapon;
    public GameMenuController Controls => GameMenu.INSTANCE!.gameController;
    public float Fov => Rig.sceneCamera.FieldOfView;

    public (int Clip, int All) Rounds
    {
        get => (Gun.currentClipBullet, Gun.currentBullet);
        set => (Gun.currentClipBullet, Gun.currentBullet) = value;
    }

    /// <summary>The step of each shot so far.</summary>
    public List<long> Shots { get; } = [];

    public static void Carry(string item)
    {
        Profile.Grant(item + ",9");
        Profile.Item1Name = item;
    }

    public static bool IsHeard(string clip) => AudioMixer.Playing.Any(source => source.Clip?.Name == clip);

    /// <summary>Puts a plate across the line of fire.</summary>
    public static SceneObject Plate(float distance, string tag, SceneObject? parent = null)
    {
        var middle = Eye + Vector3.UnitX * (distance + 0.5f);
        var plate = new SceneObject("plate", parent) { Tag = tag, Position = middle, Euler = Vector3.Zero };
        plate.Add(new BoxCollider { Size = new(1, 30, 30) });
        return plate;
    }

    /// <summary>The window position of a widget of the HUD.</summary>
    public static Vector2 PositionOf(string widget) =>
        UICamera.ToPixels(OnScreen.Hud.Owner.Find(widget)!.Position.AsVector2());

    public void Touch(string widget)
    {
        Input.Post(InputEvent.Touch(InputKind.TouchDown, 0, PositionOf(widget)));
        Send(InputEvent.Touch(InputKind.TouchUp, 0, PositionOf(widget)));
    }

    /// <summary>Changes to the weapon, unless it is in hand.</summary>
    public void Take(string weapon)
    {
        if (Gun.weaponName == weapon) return;
        Tap(Key.Q);
        Until(() => Gun.weaponName == weapon && Gun.state == GameWeaponGun.State.IDLE);
    }

    /// <summary>Fires one shot, and waits for the bullet to arrive and the view to settle.</summary>
    public void Shoot()
    {
        Tap(Key.MouseLeft);
        Play(1);
    }

    /// <summary>Fires one shot, and returns by how much it misses the middle of the view, as a share of its way.</summary>
    public float Scatter(float distance)
    {
        var ahead = Rig.mainCameraTrans.Position + Rig.mainCameraTrans.Forward * distance;
        Tap(Key.MouseLeft);
        var offset = Vector3.Abs(Scene.All<GunBullet>().Single().targetPos - ahead);
        return Math.Max(offset.Y, offset.Z) / distance;
    }

    public void Aim()
    {
        Tap(Key.MouseRight);
        Play(0.5f);
    }

    static void Prepare(Action? before)
    {
        Silence.StandIn(seconds: 0.3f, "Gun/block", "Hero/shit", "Effect/heartbeat", "Gun/Special/shoot_slowmotion");
        before?.Invoke();
    }
}

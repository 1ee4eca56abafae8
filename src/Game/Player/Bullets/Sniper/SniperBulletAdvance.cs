namespace Linxi.Game;

/// <summary>
/// The shot that ends a fight. Its camera leaves the muzzle with the bullet and stays until the body has fallen.
/// </summary>
public sealed class SniperBulletAdvance : SniperBulletBase
{
    const float FarShot = 100, FarSeconds = 6, NearSeconds = 3;
    const float SpinSpeed = 1_000_000;
    // From here on a large muzzle brake would stand before the camera.
    const float LeavesGunAt = 0.82f;

    const float HazeWidth = 0.6f, HazeModelLength = 20, HazeStrength = 0.45f;

    // The share of the real time that each state takes, and the time scale meanwhile.
    static readonly (float Share, float Speed)[] Phases =
        [(0.15f, 0.00002f), (1, 0.000002f), (5, 0.001f), (1, 0.0004f), (1.5f, 0.3f), (0.6f, 0.8f)];

    static readonly float AllShares = Phases.Sum(phase => phase.Share);
    static readonly float FlightTime = GameTimeBefore(SniperBulletState.ZombieDieFast_4);

    /// <summary>The flights for targets at 100 units or more, and for nearer ones.</summary>
    public BulletFlight[] farFlights = [], nearFlights = [];

    /// <summary>The factor by which the bullet grows on its way, and by which the camera moves away from it.</summary>
    public float maxScale = 8;

    public LineRenderer bulletLineFog;
    public MeshFogControl bulletFog;

    /// <summary>The torn air behind the bullet, which streams past the camera.</summary>
    public MeshFogControl airLine;
    public MeshRenderer hotAirObj;

    BulletFlight? course;
    CEffect? shownEffect;
    float realTimeDuration, timer;
    Vector3 fromP;
    Quaternion fromRotation;

    public SniperBulletState currentState { get; private set; }

    // The states move the bullet, not its speed.
    protected override float bulletSpeed => 0;

    (float Share, float Speed) Phase => Phases[Math.Min((int)currentState, Phases.Length - 1)];
    float Seconds => realTimeDuration * Phase.Share / AllShares;
    float Progress => Math.Min(timer / Seconds, 1);
    Quaternion TowardsBullet => Quaternion.LookRotation(Owner.Position - eye.Position);

    protected override void SetOut()
    {
        bool isFar = distance >= FarShot;
        realTimeDuration = isFar ? FarSeconds : NearSeconds;
        var courses = isFar ? farFlights : nearFlights;
        course = courses[Rng.Cosmetic.Range(0, courses.Length)];
        var hero = GameCameraController.INSTANCE!.gunCamera.Owner;
        (fromP, fromRotation) = (hero.Position, hero.Rotation);

        TakeView(Phases[0].Speed);
        ShowEffect(CEffect.ScreenNoise3);
        bulletLineFog.On = true;
        bulletFog.SetRun(true);
        Enter(SniperBulletState.OutGun_0);
        Film();
    }

    protected override void Step()
    {
        if (!IsFilming) return;
        timer += Time.RealDelta;
        if (timer >= Seconds && currentState < SniperBulletState.NULL)
            Enter(currentState < SniperBulletState.ZombieDieSlow_5 ? currentState + 1 : SniperBulletState.NULL);
        if (currentState == SniperBulletState.NULL && !IsLastPicture) Owner.Active = false;
        else Film();
    }

    protected override void Disabled()
    {
        ShowEffect(null);
        base.Disabled();
    }

    /// <summary>The game time before a state, in the unit of the shares.</summary>
    static float GameTimeBefore(SniperBulletState state)
    {
        float time = 0;
        foreach (var (share, speed) in Phases.AsSpan(0, (int)state))
            time += share * speed;
        return time;
    }

    void Enter(SniperBulletState state)
    {
        currentState = state;
        timer = 0;
        ShowGun(state < SniperBulletState.AnimatMove_2);
        hotAirObj.Owner.Active = state is SniperBulletState.AnimatMove_2 or SniperBulletState.Camera_Slow_Stop_3;
        airLine.SetRun(state == SniperBulletState.AnimatMove_2);
        if (state == SniperBulletState.AnimatMove_2) ShowEffect(CEffect.ScreenNoise0);
        if (state == SniperBulletState.ZombieDieFast_4) Strike();
    }

    void ShowGun(bool isShown) =>
        mainCam.Layers = isShown ? LayerMask.Except("2DUI", "Water") : LayerMask.Except("2DUI", "Water", "Weapon");

    /// <summary>In place of the last one, so that a pause comes back to it.</summary>
    void ShowEffect(CEffect? effect)
    {
        if (shownEffect is { } last) ScreenEffect.INSTANCE?.PopEffect(last);
        if (effect is { } next) ScreenEffect.INSTANCE?.PushEffect(next);
        shownEffect = effect;
    }

    void Strike()
    {
        ShowEffect(null);
        bulletLineFog.On = false;
        bulletFog.SetRun(false);
        ShakeAtImpact(cycle: 0.01f, count: 40);
        Arrive();
    }

    void Film()
    {
        SlowTo(Phase.Speed);
        if (!isArrived) MoveBullet();
        switch (currentState)
        {
            case SniperBulletState.OutGun_0:
                (eye.Position, eye.Rotation) = (fromP, fromRotation);
                break;
            case SniperBulletState.Move_AnimatPosition_1:
                float eased = Geometry.SmoothStep(Progress);
                eye.Position = Vector3.Lerp(fromP, OnCourse(0), eased);
                eye.Rotation = Quaternion.Slerp(fromRotation, TowardsBullet, eased);
                ShowGun(Progress < LeavesGunAt);
                break;
            case SniperBulletState.AnimatMove_2:
                eye.Position = OnCourse(Progress);
                eye.Rotation = TowardsBullet;
                break;
            case SniperBulletState.Camera_Slow_Stop_3:
                eye.Position += Owner.Forward * 3 * (1 - Progress) * Time.RealDelta;
                eye.Rotation = TowardsBullet;
                break;
            case SniperBulletState.ZombieDieFast_4: WatchVictim(10); break;
            case SniperBulletState.ZombieDieSlow_5: WatchVictim(0.3f * (5 - timer)); break;
            default: WatchVictim(timer <= 5 ? 1 : 0); break;
        }
    }

    /// <summary>The camera's place beside the bullet, or before the wall that hides it.</summary>
    Vector3 OnCourse(float progress)
    {
        var offset = Owner.Rotation.Rotate(course?.At(progress) ?? default) * bullet.LocalScale.X;
        var wall = Physics.Raycast(Owner.Position, offset, offset.Length(), LayerMask.Of("Scene"));
        return Owner.Position + offset * (wall is { } hit ? 0.9f * hit.Distance / offset.Length() : 1);
    }

    void MoveBullet()
    {
        float flown = GameTimeBefore(currentState) + Phase.Share * Phase.Speed * Progress;
        float length = distance * flown / FlightTime;
        Owner.Position = originalPos + Owner.Forward * length;

        bullet.LocalScale = new(currentState switch
        {
            < SniperBulletState.AnimatMove_2 => 1,
            SniperBulletState.AnimatMove_2 => float.Lerp(1, maxScale, Progress),
            _ => maxScale,
        });
        bullet.LocalRotation *= Quaternion.FromEuler(0, 0, SpinSpeed * Phase.Speed * Time.RealDelta);

        bulletLineFog.From = -Vector3.UnitZ * length;
        hotAirObj.Owner.LocalPosition = -Vector3.UnitZ * length / 2;
        hotAirObj.Owner.LocalScale = new(HazeWidth, HazeWidth, length);
        hotAirObj.Material.SetVector("_Control", new(length / HazeModelLength, 1, 0, HazeStrength));
    }
}

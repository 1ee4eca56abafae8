namespace Linxi.Game;

/// <summary>
/// A truck that backs up to the hero, takes him on its bed, and drives straight on over a rough road until the mission is over.
/// Parameters: how far ahead of its place it appears.
/// </summary>
public sealed class GameEscapeCar : StgPrefabAbs
{
    const float DrivingSpeed = 4, Acceleration = 4;
    const float MaxBackingSpeed = 12, MinBackingSpeed = 1;
    const float ClimbSeconds = 0.8f;
    const float IdlePitch = 0.7f, PitchPerSpeed = 0.06f;

    public GameEscapeCarMove move;
    public HeroSeat seat;

    /// <summary>The greatest jolt along each axis of the truck.</summary>
    public Vector3 _baseShake = new(0.17f, 0.35f, 0.17f);

    /// <summary>Seconds until the first jolt. From then on there is one in every step.</summary>
    public float baseInterval = 0.1f;

    bool isBoarded;
    float timer, speed, wayBack;

    AudioSource engine => field ??= Owner.Require<AudioSource>();

    /// <summary>Sets off to the hero. The event finishes once he is on board.</summary>
    public override void Show()
    {
        Parameters.Read(ref wayBack);
        Drive(wayBack);
    }

    protected override void Step()
    {
        if (wayBack > 0) BackUp();
        else if (isBoarded) DriveOff();
        else if (HeroController.INSTANCE is { IsPlaying: true }) TakeHero();
        engine.Pitch = IdlePitch + Math.Abs(speed) * PitchPerSpeed;
    }

    void BackUp()
    {
        speed = -Math.Clamp(wayBack, MinBackingSpeed, MaxBackingSpeed);
        wayBack += speed * Time.Delta;
        Drive(speed * Time.Delta);
    }

    void TakeHero()
    {
        isBoarded = true;
        speed = 0;
        seat.Take(ClimbSeconds);
        endDelegate?.Invoke();
    }

    void DriveOff()
    {
        bool isEscaping = HeroSeat.Taken == seat && HeroController.INSTANCE is { IsPlaying: true };
        speed = Geometry.MoveTowards(speed, isEscaping ? DrivingSpeed : 0, Acceleration * Time.Delta);
        Drive(speed * Time.Delta);
        if (speed > 0 && (timer += Time.Delta) >= baseInterval) move.ApplyForce(Rng.Gameplay.InsideBox(_baseShake));
    }

    void Drive(float distance) => Owner.Position += Owner.Forward * distance;
}

namespace Linxi.Game;

/// <summary>A small icon that is thrown up, turns as a flip-book and falls. It moves on real time, in interface units.</summary>
public abstract class SpinningIcon : Component
{
    const float Interval = 0.04f;
    const int FrameCount = 12;

    static readonly Dictionary<string, string[]> framesByPrefix = [];

    public Sprite sprite;

    /// <summary>The name of the frames without their number, such as "gem" for "gem0" to "gem11".</summary>
    public string prefix = "";

    protected Vector2 speed;
    protected float fallAcc;

    string[] frames = [];
    float spin, framesPerInterval, frame, timer;

    protected static Rng Chance => Rng.Cosmetic;

    protected override void Started()
    {
        if (!framesByPrefix.TryGetValue(prefix, out frames!))
            frames = framesByPrefix[prefix] = [.. Enumerable.Range(0, FrameCount).Select(number => $"{prefix}{number}")];
        frame = Chance.Range(0, FrameCount);
        speed = new(Chance.Range(-800f, 800), Chance.Range(800f, 1500));
        fallAcc = Chance.Range(2000f, 2550);
        Owner.LocalEuler = new(Chance.Range(-10f, 10), Chance.Range(-10f, 10), Chance.Range(-45f, 45));
        Owner.LocalScale = new(Chance.Range(0.5f, 1));
        ChangeSpin();
        ShowFrame();
    }

    protected override void Step()
    {
        Move(Time.RealDelta);
        Owner.LocalRotation *= Quaternion.FromEuler(0, 0, spin * Time.RealDelta);
        timer += Time.RealDelta;
        if (timer < Interval) return;
        timer = 0;
        frame = (frame + framesPerInterval) % FrameCount;
        ShowFrame();
    }

    protected virtual void Move(float seconds)
    {
        Owner.LocalPosition += new Vector3(speed * seconds, 0);
        speed.Y -= fallAcc * seconds;
    }

    protected void ChangeSpin()
    {
        spin = Chance.Range(100f, 150);
        framesPerInterval = Chance.Range(0.8f, 2);
    }

    void ShowFrame() => sprite.Image = frames[(int)frame];
}

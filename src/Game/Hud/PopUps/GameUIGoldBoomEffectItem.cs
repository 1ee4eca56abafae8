namespace Linxi.Game;

/// <summary>One coin of a burst: thrown up, spinning, falling.</summary>
public sealed class GameUIGoldBoomEffectItem : Component
{
    const float interval = 0.04f;
    static readonly string[] Frames = ["0", "1", "2", "3", "4", "5", "6", "7", "8", "9", "10", "11"];

    public TweenUIAlpha alphaTweener;
    public Sprite sprite;

    float xSpeed, ySpeed, rZSpeed, fSpeed, fallAcc, current, timer;

    public void HideEnd() => Owner.Active = false;

    protected override void Started()
    {
        var rng = Rng.Cosmetic;
        SetFrame(rng.Range(0, Frames.Length));
        fSpeed = rng.Range(0.8f, 2);
        xSpeed = rng.Range(-800f, 800);
        ySpeed = rng.Range(800f, 1500);
        rZSpeed = rng.Range(100f, 150);
        fallAcc = rng.Range(4000f, 5500);
        Owner.LocalEuler = new Vector3(rng.Range(-10f, 10), rng.Range(-10f, 10), rng.Range(-45f, 45));
        Owner.LocalScale = new Vector3(rng.Range(0.5f, 1));
        alphaTweener.onFinished = _ => HideEnd();
        alphaTweener.Play(true);
    }

    protected override void Step()
    {
        Owner.LocalPosition += new Vector3(xSpeed, ySpeed, 0) * Time.RealDelta;
        Owner.LocalRotation *= Quaternion.FromEuler(0, 0, rZSpeed * Time.RealDelta);
        ySpeed -= fallAcc * Time.RealDelta;
        timer += Time.RealDelta;
        if (timer < interval) return;
        timer = 0;
        SetFrame(current + fSpeed);
    }

    void SetFrame(float frame)
    {
        current = frame >= Frames.Length ? 0 : frame;
        sprite.Image = Frames[(int)current];
    }
}

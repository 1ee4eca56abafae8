namespace Linxi.Game;

/// <summary>The lever of the slot machine. It is pulled down towards the player and springs back.</summary>
public sealed class SlotRollBar : Component, IWidgetListener
{
    const float DownSeconds = 0.3f, UpSeconds = 0.75f;
    const float Length = 150, Pulled = 2.1f, Nearer = 0.16f;

    public Image rod, ball;

    /// <summary>Called when the player pulls the lever.</summary>
    public Operation? pull;

    float timer = DownSeconds + UpSeconds;
    Vector2 ballSize;

    public void SetRoll() => timer = 0;

    public void OnClick() => pull?.Invoke(Owner, Owner);

    protected override void Created()
    {
        ballSize = ball.Size;
        Turn(0);
    }

    protected override void Step()
    {
        if (timer >= DownSeconds + UpSeconds) return;
        timer += Time.RealDelta;
        Turn(timer < DownSeconds ? MathF.Sin(timer / DownSeconds * MathF.PI / 2) : Sprung((timer - DownSeconds) / UpSeconds));
    }

    /// <summary>A damped swing from 1 to 0 for the lever's way back.</summary>
    static float Sprung(float time) => time < 1 ? MathF.Exp(-5 * time) * MathF.Cos(9 * time) * (1 - time) : 0;

    /// <param name="fraction">How far the lever is pulled: 1 is all the way down.</param>
    void Turn(float fraction)
    {
        var (towards, up) = MathF.SinCos(fraction * Pulled);
        rod.Size = new(rod.Size.X, Length * up);
        ball.Owner.LocalPosition = new(0, Length * up, 0);
        ball.Size = ballSize * (1 + Nearer * towards);
    }
}

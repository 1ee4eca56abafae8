namespace Linxi.Game;

/// <summary>A scope that jumps with each shot, but never far.</summary>
public sealed class GameScopeImageScope : GameScopeImage
{
    public float maxScale = 1.1f;
    public float scaleDownPerSecond = 0.5f;

    public GameScopeImageScope() => scaleUp = 0.25f;

    public override void Shoot(float fireForce)
    {
        base.Shoot(fireForce);
        scale = Math.Min(scale, maxScale);
    }

    protected override void Settle(float seconds) => scale = Math.Max(1, scale - seconds * scaleDownPerSecond);
}

namespace Linxi.Game;

/// <summary>Ends its object after so many seconds of game time.</summary>
public sealed class DestroySelf : Component
{
    public float destroyTime = 0.2f;

    float timer;

    protected override void Step()
    {
        timer += Time.Delta;
        if (timer >= destroyTime) Owner.Destroy();
    }
}

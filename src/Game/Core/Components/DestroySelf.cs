namespace Linxi.Game;

/// <summary>Destroys its object after a time, in game seconds.</summary>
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

namespace Linxi.Game;

/// <summary>Destroys its object after a time, in game seconds.</summary>
public sealed class DestroySelf : Component
{
    const float ShrinkSeconds = 0.3f;

    public float destroyTime = 0.2f;

    /// <summary>Whether it shrinks away rather than vanish.</summary>
    public bool shrinks;

    Vector3 size;
    float timer;

    protected override void Step()
    {
        timer += Time.Delta;
        float left = destroyTime - timer;
        if (left <= 0) Owner.Destroy();
        else if (!shrinks || left > ShrinkSeconds) size = Owner.LocalScale;
        else Owner.LocalScale = size * (left / ShrinkSeconds);
    }
}

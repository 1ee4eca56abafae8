namespace Linxi.Game;

/// <summary>Destroys its object after a time, in game seconds.</summary>
public sealed class DestroySelf : Component
{
    public float destroyTime = 0.2f;

    /// <summary>How long before that it begins to shrink.</summary>
    public float shrinkTime;

    Vector3 size;

    float timer;

    protected override void Step()
    {
        timer += Time.Delta;
        float left = destroyTime - timer;
        if (left <= 0) Owner.Destroy();
        else if (left < shrinkTime) Owner.LocalScale = size * (left / shrinkTime);
        else size = Owner.LocalScale;
    }
}

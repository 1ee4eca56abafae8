namespace Linxi.Game;

/// <summary>
/// A web request on an object of its own, which is destroyed a second after the callback. If the object is destroyed first, no
/// callback comes: let it survive when the answer matters beyond the scene.
/// </summary>
public abstract class OneShotRequest : Component
{
    const float DestroyDelay = 1;

    double? endedAt;

    /// <summary>The reason for a failure; otherwise empty.</summary>
    public string error { get; protected set; } = "";

    protected override void Step()
    {
        if (Time.Real - endedAt > DestroyDelay) Owner.Destroy();
    }

    protected void End(Action? callback)
    {
        endedAt = Time.Real;
        callback?.Invoke();
    }
}

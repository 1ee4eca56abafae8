namespace Linxi.Game;

/// <summary>
/// A request on an object of its own. It ends once, in a callback, and its object goes a second later. If the object goes
/// first, it ends silently: let it survive when the answer matters beyond the scene.
/// </summary>
public abstract class OneShotRequest : Component
{
    const float destroyDelay = 1;

    double? endedAt;

    /// <summary>Why it failed; otherwise empty.</summary>
    public string error { get; protected set; } = "";

    protected override void Step()
    {
        if (Time.Real - endedAt > destroyDelay) Owner.Destroy();
    }

    protected void End(Action? callback)
    {
        endedAt = Time.Real;
        callback?.Invoke();
    }
}

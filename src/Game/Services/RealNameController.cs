namespace Linxi.Game;

/// <summary>
/// Limits what minors spend, and reports play time to the real-name service. This edition has none: every purchase is allowed, and
/// every report completes at once.
/// </summary>
public sealed class RealNameController
{
    public static RealNameController INSTANCE { get; } = new();

    /// <summary>Asks whether this player may spend so much.</summary>
    public static void Buy(string payName, decimal price, Action<bool> answered) => answered(true);

    public void PostUserData(bool enterGame, Action? endAct) => endAct?.Invoke();
}

namespace Linxi.Game;

/// <summary>Reports play time to the real-name service. This edition has none, so every report completes at once.</summary>
public sealed class RealNameController
{
    public static RealNameController INSTANCE { get; } = new();

    public void PostUserData(bool enterGame, Action? endAct) => endAct?.Invoke();
}

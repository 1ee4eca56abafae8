namespace Linxi.Game;

/// <summary>A request to ask the player for name and number.</summary>
/// <param name="Ended">Called when the name was accepted or its check is pending.</param>
/// <param name="Closed">Called when the player declines. Without it he can only quit the game.</param>
public sealed record RealNameRequest(Action? Ended = null, Action? Closed = null);

namespace Linxi.Game;

/// <summary>Asks the player for name and number.</summary>
/// <param name="Ended">Follows an answer that was accepted, at once or for later.</param>
/// <param name="Closed">Follows when the player won't say it. Without it he can only leave the game.</param>
public sealed record RealNameRequest(Action? Ended = null, Action? Closed = null);

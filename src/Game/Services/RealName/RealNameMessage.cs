namespace Linxi.Game;

/// <param name="Text">The text, which may change while the message is open.</param>
/// <param name="Accepted">The action of the only button. Messages with one are shown before those without.</param>
public sealed record RealNameMessage(Func<string> Text, Action? Accepted = null);

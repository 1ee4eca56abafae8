namespace Linxi.Game;

/// <param name="Text">May change while the message is up.</param>
/// <param name="Accepted">What its only button does. With it, the message goes before those without.</param>
public sealed record RealNameMessage(Func<string> Text, Action? Accepted = null);

namespace Linxi.Game;

/// <summary>The result of a real-name check. Offline means that there was no answer.</summary>
public enum RealNameAnswer { Verified, Pending, Refused, Offline }

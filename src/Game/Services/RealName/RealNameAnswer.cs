namespace Linxi.Game;

/// <summary>What came of a check. Offline means that there was no answer.</summary>
public enum RealNameAnswer { Verified, Pending, Refused, Offline }

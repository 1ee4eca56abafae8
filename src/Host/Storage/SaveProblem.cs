namespace Linxi.Host;

/// <summary>Problems with the save that the player can do something about.</summary>
public enum SaveProblem { DiskFull, NotWritable, Damaged }

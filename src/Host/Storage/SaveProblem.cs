namespace Linxi.Host;

/// <summary>What went wrong with the save and the player can do something about.</summary>
public enum SaveProblem { DiskFull, NotWritable, Damaged }

namespace Linxi.Host;

/// <summary>A component whose settings can be wrong although each of them reads well.</summary>
public interface IChecksItself
{
    /// <summary>Asked when its element has been read, and reported with file and line.</summary>
    string? Mistake { get; }
}

namespace Linxi.Host;

/// <summary>A component whose settings can be invalid in combination although each of them parses.</summary>
public interface IValidatable
{
    /// <summary>Checked when its file has been read, and logged with file and line.</summary>
    string? ValidationError { get; }
}

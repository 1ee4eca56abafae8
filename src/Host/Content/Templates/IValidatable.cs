namespace Linxi.Host;

/// <summary>A component whose settings can be invalid in combination although each of them parses.</summary>
public interface IValidatable
{
    /// <summary>
    /// The mistake in the settings; null if they are valid. Checked when the file has been read, and logged with its line.
    /// </summary>
    string? ValidationError { get; }
}

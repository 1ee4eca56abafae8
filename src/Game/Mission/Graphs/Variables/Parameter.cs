namespace Linxi.Game;

/// <summary>A setting that content writes out or, as in "$round", takes from a variable.</summary>
public abstract class Parameter(string text)
{
    /// <summary>The name of the variable, or null if the value is written out.</summary>
    public string? Variable { get; } = text is ['$', .. var name] ? name : null;
}

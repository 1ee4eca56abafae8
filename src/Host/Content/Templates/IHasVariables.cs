namespace Linxi.Host;

/// <summary>A component in whose attributes $name means a variable of its own, and no value of the style sheet.</summary>
public interface IHasVariables;

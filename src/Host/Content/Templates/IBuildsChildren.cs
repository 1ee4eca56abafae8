namespace Linxi.Host;

/// <summary>A component that creates child objects, as a model creates its bones.</summary>
public interface IBuildsChildren
{
    /// <summary>
    /// Called while the file is read, so that the rest of it can name those objects; and again when a derived
    /// template changes the component, so objects that are there already have to be kept.
    /// </summary>
    void BuildChildren();
}

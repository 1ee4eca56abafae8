namespace Linxi.Host;

/// <summary>A type that is read from files under "content". One with unmanaged resources is also disposable.</summary>
public interface IAsset<TSelf> where TSelf : class, IAsset<TSelf>
{
    static abstract string[] Extensions { get; }

    /// <summary>The default folder of this type, which paths may leave out.</summary>
    static virtual string Folder => "";

    /// <summary>
    /// Reads the asset. Reports small mistakes through the file and reads on; throws when nothing can be made of it.
    /// </summary>
    static abstract TSelf Read(ContentFile file);

    /// <summary>
    /// The replacement for a damaged file. Null for a type without one: whatever needs the file then fails to load too.
    /// </summary>
    static virtual TSelf? StandIn(ContentFile file) => null;
}

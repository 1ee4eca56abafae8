namespace Linxi.Host;

/// <summary>A kind of thing read from a file under "content". One that holds more than memory is also disposable.</summary>
public interface IAsset<TSelf> where TSelf : class, IAsset<TSelf>
{
    static abstract string[] Extensions { get; }

    /// <summary>The folder where this kind usually lives, which paths may leave out.</summary>
    static virtual string Folder => "";

    /// <summary>Reports small mistakes through the file and reads on; throws when nothing can be made of it.</summary>
    static abstract TSelf Read(ContentFile file);
}

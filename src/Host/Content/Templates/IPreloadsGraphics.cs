namespace Linxi.Host;

/// <summary>A component whose material and texture are known from its settings and can be uploaded early.</summary>
public interface IPreloadsGraphics
{
    /// <summary>Called when the component's element has been read; for templates that is long before a copy is drawn.</summary>
    void PreloadGraphics();
}

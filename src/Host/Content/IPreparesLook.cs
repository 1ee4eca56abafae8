namespace Linxi.Host;

/// <summary>A component that knows from its settings what it will be drawn with.</summary>
interface IPreparesLook
{
    /// <summary>Called when its element has been read, which for templates is long before a copy is seen.</summary>
    void PrepareLook();
}

using System.Xml;

namespace Linxi.Game;

/// <summary>Parses stage scripts. "docs/stage-scripts.md" explains their short element names.</summary>
public static class StgDataManager
{
    /// <exception cref="XmlException">A required element is missing or invalid.</exception>
    public static StgData LoadStgData(TextAsset textAsset)
    {
        var document = Xml.Parse(textAsset.Text);
        var root = new ScriptNode(document);
        if (document.Name != "ROOT") throw root.Expected("ROOT");
        return new StgData(StgDataHead.ToStgDataHead(root["H"]), [.. root["ES"].Children.Select(StgEventAbs.ToStgEvent)]);
    }
}

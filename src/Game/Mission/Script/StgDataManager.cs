using System.Xml;
using System.Xml.Linq;

namespace Linxi.Game;

/// <summary>Reads and writes stage scripts. "docs/stage-scripts.md" explains their short element names.</summary>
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

    /// <summary>Writes a script that reads as the same data, for tools that edit missions.</summary>
    public static string SaveStageData(StgData data)
    {
        var events = data.evtList.Select(stgEvent => stgEvent.ToXmlElement());
        return new XElement("ROOT", data.dataHead.ToXmlElement(), new XElement("ES", events)).ToString();
    }
}

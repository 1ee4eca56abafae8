using System.Xml.Linq;

namespace Linxi.Game;

/// <summary>The goal: play all events, survive for some seconds, or reach a number of kills or headshots.</summary>
public enum StgType { TEvent, TTime, TKill, THeadshot }

public enum StgEndType { Normal = 0, Protect = 2 }

/// <summary>The head of a stage script: the goal and the level.</summary>
public sealed class StgDataHead
{
    public StgType stgType;
    public StgEndType stgEndType;

    /// <summary>A comment for designers.</summary>
    public string describe = "";

    /// <summary>The word key of the goal line.</summary>
    public string describeKey = "";

    /// <summary>Only kills of zombie types whose name contains this count.</summary>
    public string special = "";

    public int endCount;

    /// <summary>The name of the level's scene.</summary>
    public string map = "";

    public static StgDataHead ToStgDataHead(ScriptNode node) => new()
    {
        stgType = (StgType)node["T"].Int,
        stgEndType = (StgEndType)node["E"].Int,
        endCount = node["C"].Int,
        map = node["M"].Text,
        describe = node.Optional("D")?.Text ?? "",
        describeKey = node.Optional("DK")?.Text ?? "",
        special = node.Optional("S")?.Text ?? "",
    };

    public XElement ToXmlElement() => new("H",
        ScriptNode.Of("T", stgType), ScriptNode.Of("D", describe), ScriptNode.Of("DK", describeKey),
        ScriptNode.Of("E", stgEndType), ScriptNode.Of("C", endCount), ScriptNode.Of("M", map), ScriptNode.Of("S", special));
}

namespace Linxi.Game;

/// <summary>The goal: none but the events, seconds to survive, kills, or head shots.</summary>
public enum StgType { TEvent, TTime, TKill, THeadshot }

public enum StgEndType { Normal = 0, Protect = 2 }

/// <summary>What a stage script says before its events: the goal and the level.</summary>
public sealed class StgDataHead
{
    public StgType stgType;
    public StgEndType stgEndType;

    /// <summary>A note of the script's author.</summary>
    public string describe = "";

    /// <summary>The word key of the goal line.</summary>
    public string describeKey = "";

    /// <summary>What a type's name has to contain for its kill to count.</summary>
    public string special = "";

    public int endCount;

    /// <summary>The level scene.</summary>
    public string map = "";

    public static StgDataHead ToStgDataHead(ScriptNode node) => new()
    {
        stgType = (StgType)node["T"].Whole,
        stgEndType = (StgEndType)node["E"].Whole,
        endCount = node["C"].Whole,
        map = node["M"].Text,
        describe = node.Optional("D")?.Text ?? "",
        describeKey = node.Optional("DK")?.Text ?? "",
        special = node.Optional("S")?.Text ?? "",
    };
}

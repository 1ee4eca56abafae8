using System.Text.Json;
using System.Text.Json.Serialization;

namespace Linxi.Game;

/// <summary>The additional data of an event.</summary>
public abstract class NoticeMessage
{
    public string text = "";
    public string tag = "";

    /// <summary>Start and end in milliseconds since 1970, joined by "_".</summary>
    public string time = "";
}

public sealed class NoticeData_Festival : NoticeMessage
{
    /// <summary>The name of the festival: "chunjie", "duanwu", "zhongqiu", "shengdan" or "qita".</summary>
    public string festvalName = "";
}

/// <summary>The rewards of an event for what the player pays or spends.</summary>
public sealed class NoticeData_Steps : NoticeMessage, IJsonOnDeserialized
{
    public StepRewardItem[] value = [];

    public void RefineData()
    {
        foreach (var step in value)
            step.RefineData();
    }

    void IJsonOnDeserialized.OnDeserialized()
    {
        if (value.Contains(null)) throw new JsonException("a step is null");
        if (value.Any(step => Values.NumberOrNull(step.Amount) == null)) throw new JsonException("a step has no amount");
    }
}

public sealed class StepRewardItem
{
    /// <summary>The yuan or gems to reach.</summary>
    public string Amount = "";
    public string Reward = "";

    public float Target => Values.NumberOrNull(Amount) ?? 0;

    public void RefineData() => Reward = CommonTools.RemoveUnusedRewardString(Reward);
}

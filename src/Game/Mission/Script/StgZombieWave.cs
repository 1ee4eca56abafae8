using System.Xml.Linq;

namespace Linxi.Game;

/// <summary>A number of zombies of one type and behaviour, which spawn one after the other within a square.</summary>
public sealed class StgZombieWave
{
    public int type;
    public int behaviour;

    /// <summary>Seconds before the first spawn.</summary>
    public int waveDelay;

    public int minCount, maxCount;
    public float minInterval, maxInterval;
    public Vector3 position;

    /// <summary>Half the side length of the square.</summary>
    public float range;

    /// <summary>Whether a node of a logic graph starts the wave.</summary>
    public bool isFromGraph;

    /// <summary>Whether they come out of a box, whoever looks at it.</summary>
    public bool isFromBox;

    public static List<StgZombieWave> ReadAll(ScriptNode stgEvent) => [.. stgEvent["WS"].Children.Select(Read)];

    public static XElement WriteAll(List<StgZombieWave> waves) => new("WS", waves.Select(wave => wave.ToXmlElement()));

    static StgZombieWave Read(ScriptNode node) => new()
    {
        type = node["T"].Int,
        behaviour = node["B"].Int,
        waveDelay = node["D"].Int,
        minCount = node["IC"].Int,
        maxCount = node["AC"].Int,
        minInterval = node["IT"].Float,
        maxInterval = node["AT"].Float,
        position = node["P"].Vector,
        range = node["R"].Float,
    };

    XElement ToXmlElement() => new("W",
        ScriptNode.Of("T", type), ScriptNode.Of("B", behaviour), ScriptNode.Of("D", waveDelay), ScriptNode.Of("IC", minCount),
        ScriptNode.Of("AC", maxCount), ScriptNode.Of("IT", minInterval), ScriptNode.Of("AT", maxInterval),
        ScriptNode.Of("P", position), ScriptNode.Of("R", range));
}

namespace Linxi.Game;

/// <summary>So many zombies of one type and behaviour, born one after the other in a square.</summary>
public sealed class StgZombieWave
{
    public int type;
    public int behaviour;

    /// <summary>Whole seconds before the first one.</summary>
    public int waveDelay;

    public int minCount, maxCount;
    public float minInterval, maxInterval;
    public Vector3 position;

    /// <summary>Half the side of the square.</summary>
    public float range;

    public static List<StgZombieWave> ReadAll(ScriptNode stgEvent) => [.. stgEvent["WS"].Children.Select(Read)];

    static StgZombieWave Read(ScriptNode node) => new()
    {
        type = node["T"].Whole,
        behaviour = node["B"].Whole,
        waveDelay = node["D"].Whole,
        minCount = node["IC"].Whole,
        maxCount = node["AC"].Whole,
        minInterval = node["IT"].Number,
        maxInterval = node["AT"].Number,
        position = node["P"].Vector,
        range = node["R"].Number,
    };
}

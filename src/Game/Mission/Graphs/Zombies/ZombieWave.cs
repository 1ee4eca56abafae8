namespace Linxi.Game;

/// <summary>A wave of the <see cref="ZombieBornNode"/> on the same object.</summary>
public sealed class ZombieWave : Component, IValidatable
{
    /// <summary>The names of rows in TypeItems and BehaviourItems.</summary>
    public string type = "", behaviour = "";

    /// <summary>The number of zombies, and the seconds from one to the next.</summary>
    public FloatRange count = 1, gap = 1;

    /// <summary>Whole seconds before the first zombie.</summary>
    public int delay;

    /// <summary>The centre of the square in which the zombies spawn, and half its side length.</summary>
    public Vector3 at;
    public float range;

    public string? ValidationError
    {
        get
        {
            ZombieTypeManager.LoadAll();
            var (types, behaviours) = (ZombieTypeManager.typeItems, ZombieTypeManager.behaviourItems);
            if (!types.Any(row => row.name == type))
                return $"there is no zombie type \"{type}\"{Spelling.Hint(type, types.Select(row => row.name))}";
            return behaviours.Any(row => row.name == behaviour)
                ? null
                : $"there is no behaviour \"{behaviour}\"{Spelling.Hint(behaviour, behaviours.Select(row => row.name))}";
        }
    }

    /// <summary>All waves on an object and below it.</summary>
    public static List<StgZombieWave> Below(SceneObject owner) =>
        owner.GetAllBelow<ZombieWave>().ConvertAll(wave => wave.ToStgWave());

    StgZombieWave ToStgWave() => new()
    {
        type = ZombieTypeManager.typeItems.FirstOrDefault(row => row.name == type)?.type ?? 0,
        behaviour = ZombieTypeManager.behaviourItems.FirstOrDefault(row => row.name == behaviour)?.behaviour ?? 0,
        waveDelay = delay,
        minCount = (int)count.Min,
        maxCount = (int)count.Max,
        minInterval = gap.Min,
        maxInterval = gap.Max,
        position = at,
        range = range,
        isFromGraph = true,
    };
}

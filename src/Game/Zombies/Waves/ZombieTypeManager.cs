namespace Linxi.Game;

/// <summary>A zombie's model, voice and base stats.</summary>
public sealed record ZombieTypeItem(
    int type, string name, float baseHp, float baseDmg, float attackStartInterval, float attackInterval)
{
    public const string Folder = "Zombie/";

    public string TemplatePath => Folder + name;

    public override string ToString() => string.Join('|', type, name, baseHp, baseDmg, attackStartInterval, attackInterval);
}

/// <summary>A zombie's behaviour: the name of its class in <see cref="ZombieFactory"/>, and factors on the base stats.</summary>
public sealed record ZombieBehaviourItem(int behaviour, string name, string describe, float hpAdd, float dmgAdd)
{
    public override string ToString() => string.Join('|', behaviour, name, describe, hpAdd, dmgAdd);
}

/// <summary>The tables of zombie types and behaviours, to which stage scripts refer by number.</summary>
public static class ZombieTypeManager
{
    const string GameDir = "GameData/ZombieData/";

    static bool isLoaded;

    public static IReadOnlyList<ZombieTypeItem> typeItems { get; private set; } = [];
    public static IReadOnlyList<ZombieBehaviourItem> behaviourItems { get; private set; } = [];

    public static void LoadAll()
    {
        if (isLoaded) return;
        LoadZombieType();
        LoadZombieBehaviour();
        isLoaded = true;
    }

    public static void LoadZombieType() => typeItems = Load(GameDir + "TypeItems", texts: 1, numbers: 4,
        (key, texts, numbers) => new ZombieTypeItem(key, texts[0], numbers[0], numbers[1], numbers[2], numbers[3])) ?? typeItems;

    public static void LoadZombieBehaviour() => behaviourItems = Load(GameDir + "BehaviourItems", texts: 2, numbers: 2,
        (key, texts, numbers) => new ZombieBehaviourItem(key, texts[0], texts[1], numbers[0], numbers[1])) ?? behaviourItems;

    /// <summary>Writes a table in the format of its file.</summary>
    public static string Save<T>(IEnumerable<T> items) => string.Join('\n', items);

    /// <summary>The row of a number, or the first row if the number is unknown. Null only if the table is empty.</summary>
    public static ZombieTypeItem? GetZombieType(int zombieType) =>
        typeItems.FirstOrDefault(item => item.type == zombieType) ?? typeItems.FirstOrDefault();

    public static ZombieBehaviourItem? GetZombieBehaviour(int behaviour)
    {
        var found = behaviourItems.FirstOrDefault(item => item.behaviour == behaviour);
        if (found == null) Log.Error("Not Exist Zombie Behaviour : " + behaviour);
        return found;
    }

    /// <summary>Reads a table whose rows consist of a key, then texts, then numbers.</summary>
    internal static List<T>? Load<T>(string path, int texts, int numbers, Func<int, string[], float[], T> make)
    {
        if (TextTable.Open(path, '|') is not { } table) return null;
        var items = new List<T>();
        for (int line = 0; line < table.Count; line++)
        {
            string[] fields = table.Row(line);
            if (fields.Length <= texts) continue;
            if (!int.TryParse(fields[0], out int key))
            {
                table.Report(line, $"expected a whole number first, found \"{fields[0]}\"");
                continue;
            }
            items.Add(make(key, fields[1..(1 + texts)], Numbers(fields.Skip(1 + texts), numbers)));
        }
        return items;
    }

    /// <summary>
    /// Parses the numbers of a row. The first field that is missing or not a number, and all after it, become 0.
    /// </summary>
    static float[] Numbers(IEnumerable<string> fields, int count)
    {
        var numbers = new float[count];
        foreach (var (index, field) in fields.Take(count).Index())
        {
            if (Values.NumberOrNull(field) is not { } number) break;
            numbers[index] = number;
        }
        return numbers;
    }
}

namespace Linxi.Game;

/// <summary>A person's model.</summary>
public sealed record NPCTypeItem(int type, string name)
{
    public override string ToString() => $"{type}|{name}";
}

/// <summary>A person's behaviour.</summary>
public sealed record NPCBehaviourItem(int behaviour, string name, string describe)
{
    public override string ToString() => $"{behaviour}|{name}|{describe}";
}

/// <summary>The tables of people's types and behaviours, in the format of those of <see cref="ZombieTypeManager"/>.</summary>
public static class NPCTypeManager
{
    const string GameDir = "GameData/NPCData/";

    public static IReadOnlyList<NPCTypeItem> typeItems { get; private set; } = [];
    public static IReadOnlyList<NPCBehaviourItem> behaviourItems { get; private set; } = [];

    public static void LoadNPCType() => typeItems = ZombieTypeManager.Load(GameDir + "TypeItems", texts: 1, numbers: 0,
        (key, texts, _) => new NPCTypeItem(key, texts[0])) ?? typeItems;

    public static void LoadNPCBehaviour() => behaviourItems = ZombieTypeManager.Load(
        GameDir + "BehaviourItems", texts: 2, numbers: 0,
        (key, texts, _) => new NPCBehaviourItem(key, texts[0], texts[1])) ?? behaviourItems;

    public static NPCTypeItem? GetNPCType(int npcType) =>
        Known(typeItems.FirstOrDefault(item => item.type == npcType), $"Type : {npcType}");

    public static NPCBehaviourItem? GetNPCBehaviour(int behaviour) =>
        Known(behaviourItems.FirstOrDefault(item => item.behaviour == behaviour), $"Behaviour : {behaviour}");

    static T? Known<T>(T? item, string what)
    {
        if (item == null) Log.Error($"Not Exist NPC {what}");
        return item;
    }
}

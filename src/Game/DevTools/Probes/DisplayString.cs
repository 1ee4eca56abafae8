/*
 * Offers the tables of NPCTypeManager and ZombieTypeManager as parallel arrays, in which a name
 * and its number share an index. Each table has a Pair that serves as its cache. Reading a
 * property calls Build, which fills the arrays on the first access and afterwards returns them as
 * they are, until Reset marks them as stale.
 */
namespace Linxi.Game;

/// <summary>The names and numbers of all types and behaviours of people and zombies.</summary>
public static class DisplayString
{
    static readonly Pair npcTypes = new(), npcBehaviours = new(), zombieTypes = new(), zombieBehaviours = new();

    public static string[] npcTypeStrings => NPCTypes.Names;
    public static int[] npcTypeIndexs => NPCTypes.Ids;
    public static string[] npcBehaviourStrings => NPCBehaviours.Names;
    public static int[] npcBehaviourIndexs => NPCBehaviours.Ids;
    public static string[] zombieTypeStrings => ZombieTypes.Names;
    public static int[] zombieTypeIndexs => ZombieTypes.Ids;
    public static string[] zombieBehaviourStrings => ZombieBehaviours.Names;
    public static int[] zombieBehaviourIndexs => ZombieBehaviours.Ids;

    static Pair NPCTypes => npcTypes.Build(
        () => NPCTypeManager.typeItems, NPCTypeManager.LoadNPCType, item => (item.name, item.type));

    static Pair NPCBehaviours => npcBehaviours.Build(
        () => NPCTypeManager.behaviourItems, NPCTypeManager.LoadNPCBehaviour, item => (item.name, item.behaviour));

    static Pair ZombieTypes => zombieTypes.Build(
        () => ZombieTypeManager.typeItems, ZombieTypeManager.LoadZombieType, item => (item.name, item.type));

    static Pair ZombieBehaviours => zombieBehaviours.Build(
        () => ZombieTypeManager.behaviourItems, ZombieTypeManager.LoadZombieBehaviour, item => (item.name, item.behaviour));

    /// <summary>Makes the next access read the tables again.</summary>
    public static void Reset()
    {
        // Keeps the old arrays for now; the next Build replaces them.
        foreach (var pair in new[] { npcTypes, npcBehaviours, zombieTypes, zombieBehaviours })
            pair.isSame = false;
    }

    sealed class Pair
    {
        /// <summary>
        /// True while the arrays count as up to date. It starts as false, so the first access
        /// builds them.
        /// </summary>
        public bool isSame;

        public string[] Names { get; private set; } = [];
        public int[] Ids { get; private set; } = [];

        /// <summary>
        /// Takes the table as a function, because it has to be looked up again after loading.
        /// Returns the pair itself, so that the properties can read Names or Ids from the result.
        /// </summary>
        public Pair Build<T>(Func<IReadOnlyList<T>> table, Action load, Func<T, (string Name, int Id)> read)
        {
            if (isSame) return this;
            isSame = true;
            // A table that already has entries is not loaded again, even after Reset.
            if (table().Count == 0) load();
            Names = [.. table().Select(item => read(item).Name)];
            Ids = [.. table().Select(item => read(item).Id)];
            return this;
        }
    }
}

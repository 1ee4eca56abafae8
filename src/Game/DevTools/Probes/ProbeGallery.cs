/*
 * Sets up the scene in Started: it hands Draw to the gizmo object, fills the grid with buttons and
 * shows the first table. The buttons call TestMethods, the lamps or List, and the field with the
 * current table's index is what lets "Next table" move on. Draw runs later, whenever the gizmo
 * object invokes it.
 */
namespace Linxi.Game;

/// <summary>The scene "_probes": a label that follows a walker, lamps, tables of bodies, and a button for each trial.</summary>
public sealed class ProbeGallery : Component
{
    const float AxisLength = 2;

    /// <summary>
    /// Holds functions instead of arrays, so that a table is read only when List shows it, and read
    /// again each time.
    /// </summary>
    static readonly (string Title, Func<string[]> Names, Func<int[]> Ids)[] lists =
    [
        ("Zombies", () => DisplayString.zombieTypeStrings, () => DisplayString.zombieTypeIndexs),
        ("Behaviours of zombies", () => DisplayString.zombieBehaviourStrings, () => DisplayString.zombieBehaviourIndexs),
        ("People", () => DisplayString.npcTypeStrings, () => DisplayString.npcTypeIndexs),
        ("Behaviours of people", () => DisplayString.npcBehaviourStrings, () => DisplayString.npcBehaviourIndexs),
    ];

    public SceneEditorObject gizmos;
    public SceneObject walker, actionTemplate;
    public ResetLightStrength lamps;
    public Grid actions;
    public Label listTitle, listLabel;

    int list;

    protected override void Started()
    {
        DevConsole.Show();
        gizmos.DrawGizmos = Draw;
        ActionButtons.Fill(actions, actionTemplate,
        [
            ("Next table", () => List(list + 1)),
            ("Dim the lamps", lamps.Reset),
            ("Encoding", TestMethods.TestEncoding),
            ("GB 2312", TestMethods.TestGB2312),
            ("Post", TestMethods.TestPost),
            ("Request", TestMethods.TestRequest),
            ("Server log", TestMethods.TestLogToServer),
            ("Achievements", TestMethods.TestSetAchievement),
        ]);
        List(0);
    }

    void List(int index)
    {
        // The remainder leads from the last table back to the first: with four tables, index 4
        // becomes 0.
        list = index % lists.Length;
        var (title, names, ids) = lists[list];
        listTitle.Text = title;
        // Zip pairs names and numbers by their position, so both arrays must have the same order.
        listLabel.Text = string.Join('\n', ids().Zip(names(), (id, name) => $"{id}  {name}"));
    }

    /// <summary>
    /// The axes start at the walker: red to its right, blue ahead.
    /// </summary>
    void Draw()
    {
        var place = walker.Position;
        gizmos.Line(place, place + walker.Right * AxisLength, new(1, 0.2f, 0.2f));
        // Green follows the world's upward axis, so it stays upright even if the walker tilts.
        gizmos.Line(place, place + Vector3.UnitY * AxisLength, new(0.3f, 1, 0.3f));
        gizmos.Line(place, place + walker.Forward * AxisLength, new(0.3f, 0.5f, 1));
        // A line drops from each lamp to height 0, in the lamp's own colour, which shows the spot
        // below it.
        foreach (var lamp in lamps.Owner.GetAllBelow<Light>())
            gizmos.Line(lamp.Owner.Position, lamp.Owner.Position with { Y = 0 }, lamp.Color);
    }
}

namespace Linxi.Game;

/// <summary>Places a level object, and doesn't wait for its end.</summary>
public sealed class PrefabBornNode : LogicNode
{
    /// <summary>The object's template, such as "Item/OilBox".</summary>
    public Template? prefabName;

    /// <summary>The object's parameters.</summary>
    public string behaviour = "";

    public Vector3 prefabPosition, prefabRotation;

    /// <summary>Whether it waits until the player wouldn't see the object come.</summary>
    public bool comesUnseen;

    protected override string? Mistake =>
        prefabName == null ? "it needs the template of a level object (prefabName)"
        : prefabName.Root.Get<LogicRoot>() != null ? "Can not contain logic root"
        : base.Mistake;

    protected override void OnUpdateStart()
    {
        if (!comesUnseen) Place();
    }

    protected override void OnUpdate()
    {
        if (UnseenPlace.Hides(prefabPosition)) Place();
    }

    void Place()
    {
        var placed = prefabName?.Copy(null, prefabPosition, Quaternion.FromEuler(prefabRotation));
        placed?.Active = true;
        if (placed?.Get<StgPrefabAbs>() is { } item) Show(item);
        DoFinish();
    }

    void Show(StgPrefabAbs item)
    {
        if (item is LogicRoot)
        {
            Log.Error("Can not contain logic root");
            return;
        }
        item.behaviour = behaviour;
        item.Show();
    }
}

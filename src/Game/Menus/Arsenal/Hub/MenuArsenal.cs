namespace Linxi.Game;

/// <summary>The hub of the arsenal: the classes of weapons, the items, and one weapon at a lower price.</summary>
[MenuScreen(10, "arsenal", Parent = "loadout", View = "Workbench")]
public sealed class MenuArsenal : MenuPage
{
    /// <summary>The classes of weapons, in the order of <see cref="GunType"/>.</summary>
    public List<MenuArsenalTile> tiles = [];

    public MenuArsenalFeature arsenalFeature;

    public override void Show()
    {
        arsenalFeature.Choose();
        base.Show();
    }

    public override void Refresh()
    {
        foreach (var (index, tile) in tiles.Index())
            tile.Show((GunType)index);
        arsenalFeature.Refresh();
    }
}

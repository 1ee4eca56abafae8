namespace Linxi.Game;

/// <summary>The buttons at the left of the mission screen.</summary>
public sealed class MissionMenuLeftBar : Component
{
    const int ItemsLookedAt = 5;
    const float Height = 504, LargestGap = 74, SmallestGap = 63;

    public Grid grid;
    public RouteButton itemsButton, boxButton, dailyOffer, festivalOffer, topOffer;

    /// <summary>
    /// Points the buttons to the first spare item that the player owns, to the best box, and to the current offers.
    /// </summary>
    public void Refresh()
    {
        bool hasMaster = StoreEntry.Package(PackageDatas.PK_WuQiDaShi).CanBuy;
        topOffer.route = $"package:{(hasMaster ? PackageDatas.PK_WuQiDaShi : PackageDatas.RandomTopPackage())}";
        foreach (var offer in new[] { dailyOffer, festivalOffer, topOffer })
            offer.Check();
        grid.ArrangeLater();
        itemsButton.route = $"item:{SpareItems.FirstOrDefault(ProfileItemConfigs.IsOwned) ?? "grenade"}";
        boxButton.route = $"item:{ProfileItemConfigs.BestBox ?? "boxsilver"}";
    }

    protected override void Started() => grid.Arrange();

    // The number of buttons changes with the offers and videos.
    protected override void Step()
    {
        float gap = Math.Min(Height / grid.Rows, LargestGap);
        float scale = Math.Min(gap / SmallestGap, 1);
        if (gap / scale == grid.Cell.Y && scale == grid.Owner.LocalScale.X) return;
        grid.Cell.Y = gap / scale;
        grid.Owner.LocalScale = new(scale);
        grid.ArrangeLater();
    }

    static IEnumerable<string> SpareItems => ProfileItemConfigs.itemDataList.Take(ItemsLookedAt).Select(item => item.name)
        .Where(name => name != Profile.Item1Name && name != Profile.Item2Name);
}

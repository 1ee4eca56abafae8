namespace Linxi.Game;

/// <summary>The buttons at the left of the mission screen.</summary>
public sealed class MissionMenuLeftBar : Component
{
    const int ItemsLookedAt = 5;
    const float Height = 504, LargestGap = 74;

    public Grid grid;
    public RouteButton itemsButton, boxButton, dailyOffer, festivalOffer, topOffer;

    /// <summary>
    /// Leads to the first item that is owned and not taken along, to the best box, and to the packages that are on offer.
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

    // Offers and videos come and go.
    protected override void Step()
    {
        float gap = Math.Min(Height / grid.Rows, LargestGap);
        if (gap == grid.Cell.Y) return;
        grid.Cell.Y = gap;
        grid.ArrangeLater();
    }

    static IEnumerable<string> SpareItems => ProfileItemConfigs.itemDataList.Take(ItemsLookedAt).Select(item => item.name)
        .Where(name => name != Profile.Item1Name && name != Profile.Item2Name);
}

namespace Linxi.Game;

/// <summary>Draws the cells that stop beside the pay line, which are often better than the prize.</summary>
static class SlotTeaser
{
    public static SlotDataItem Draw(int reel)
    {
        float draw = Rng.Cosmetic.Value;
        return (reel, draw) switch
        {
            (_, >= 0.25f and <= 0.85f) => SlotDatas.Draw(reel, Rng.Cosmetic),
            (0, _) or (1, < 0.15f) => SlotDataItem.Times(Rng.Cosmetic.Range(3, 5)),
            (1, < 0.25f) => new() { name = "boxsilver" },
            (1, _) => new() { name = "boxgold" },
            (_, < 0.15f) => SlotDataItem.Gems(Rng.Cosmetic.Range(30, 50)),
            (_, < 0.25f) => new() { name = "boxgold" },
            _ => new() { name = "energypackS", count = Rng.Cosmetic.Range(3, 5) },
        };
    }
}

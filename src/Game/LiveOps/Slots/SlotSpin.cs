namespace Linxi.Game;

/// <summary>The result of one spin: the symbols on which the reels stop, and the reward.</summary>
public sealed class SlotSpin(params SlotDataItem[] items)
{
    public IReadOnlyList<SlotDataItem> Items => items;

    /// <summary>The product of all factors on the reels; 1 without any.</summary>
    public int Factor { get; } = items.Where(item => item.IsFactor).Aggregate(1, (factor, item) => factor * item.count);

    /// <summary>The weapon shown on every reel; empty without one.</summary>
    public string Weapon { get; } = Array.TrueForAll(items, item => item.IsWeapon) ? items[0].name : "";

    public string Reward => Weapon != ""
        ? $"{Weapon},{Weapon}"
        : string.Join(';', items.Where(item => !item.IsFactor).Select(item => $"{item.name},{Factor * item.count}"));

    /// <param name="number">The number of the spin among all that were paid for; 0 for the free one.</param>
    public static SlotSpin Draw(int number, Rng chance)
    {
        if (number == 0) return new(SlotDataItem.Times(2), SlotDataItem.Times(2), SlotDataItem.Gems(10));
        if (WeaponOf(number, chance) is { } weapon)
        {
            var prize = new SlotDataItem { name = weapon };
            return new(prize, prize, prize);
        }
        return number switch
        {
            3 or 20 => new(SlotDataItem.Times(2), SlotDataItem.Times(2), SlotDataItem.Gems(chance.Range(25, 31))),
            50 => new(SlotDataItem.Times(3), SlotDataItem.Times(2), SlotDataItem.Gems(60)),
            100 => new(SlotDataItem.Times(4), SlotDataItem.Gems(50), SlotDataItem.Gems(200)),
            _ => new([.. Enumerable.Range(0, SlotDatas.Reels).Select(reel => SlotDatas.Draw(reel, chance))]),
        };
    }

    /// <summary>
    /// Decides whether a spin wins a weapon. The machine gun is rare but guaranteed in the end; the sniper rifle comes only late.
    /// </summary>
    static string? WeaponOf(int number, Rng chance)
    {
        const string MachineGun = "M60", SniperRifle = "AWP";
        const int Certain = 30, Late = 50;
        if (number is <= 3 or >= 8 and <= 15) return null;
        float draw = number == Certain ? 0 : chance.Value;
        if (draw < 0.02f && CanBeWon(MachineGun)) return MachineGun;
        return number > Late && draw > 0.99f && CanBeWon(SniperRifle) ? SniperRifle : null;
    }

    static bool CanBeWon(string gun) => ProfileGunConfigs.IsAvailable(gun) && !ProfileGunData.GetGunData(gun).isOwned;
}

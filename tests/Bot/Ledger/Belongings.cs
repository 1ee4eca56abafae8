/*
 * Takes a snapshot of the player's profile as plain numbers, so that two moments can be compared.
 * Now reads the live profile, and With works out what an older snapshot should have become after a
 * reward, which the ledger then compares with a new one. Equality, Changes and ToString all go
 * through Lines, so a value that is missing there goes unnoticed by all three.
 */
namespace Linxi.Bot;

/// <summary>Everything that money can buy, and the missions that were won, at one moment.</summary>
public sealed record Belongings(
    int Cash, int Gold, int Silver, int Cap, int Energy, int Resets, int[] Won, int[] Items, Belongings.Gun[] Guns)
{
    /// <summary>The activities whose next wait has been paid for.</summary>
    public int Skips { get; } = Enumerable.Range(0, Constants.LoopActivityIndex + 1).Count(Profile.GetActRefresh);

    /// <summary>
    /// Levels and Timers run in parallel, with one entry for each part of the gun.
    /// </summary>
    public sealed record Gun(string Name, bool IsOwned, int Skins, int[] Levels, bool[] Timers)
    {
        public static Gun Of(string name)
        {
            var gun = ProfileGunData.GetGunData(name);
            bool[] timers = [.. gun.upgradeStartTimeStrs.Select(text => text != "")];
            // The levels are copied, so an upgrade later in the game can't alter a snapshot
            // already taken.
            return new(name, gun.isOwned, gun.textureState, [.. gun.levels], timers);
        }
    }

    public int this[MoneyType money] => money switch
    {
        MoneyType.Cash => Cash, MoneyType.Gold => Gold, MoneyType.Silver => Silver, _ => Cap,
    };

    /// <summary>The belongings after a reward such as "cash,500;grenade,2;AK47,AK47;texture,AK47".</summary>
    public Belongings With(string reward)
    {
        // Entries of one kind add up, and a negative amount is a price: "gold,5;gold,-20" takes 15
        // gems.
        int Sum(string kind) => RewardItem.Parse(reward).Where(item => item.Kind == kind).Sum(item => item.Amount ?? 0);
        bool Has(string kind, string gun) => RewardItem.Parse(reward).Any(item => item.Kind == kind && item.Info == gun);
        // Skips isn't computed again here, since a with expression copies it from the old
        // snapshot. Items are read by item.index but stored in list order, so each index must
        // equal its place in the list.
        return this with
        {
            Cash = Cash + Sum("cash"), Gold = Gold + Sum("gold"), Silver = Silver + Sum("silver"), Cap = Cap + Sum("cap"),
            Items = [.. ProfileItemConfigs.itemDataList.Select(item => Items[item.index] + Sum(item.name))],
            Guns =
            [
                .. Guns.Select(gun => gun with
                {
                    IsOwned = gun.IsOwned || Has(gun.Name, gun.Name),
                    Skins = gun.Skins | (Has("texture", gun.Name) ? ProfileGunData.RewardSkin : 0),
                }),
            ],
        };
    }

    public static Belongings Now() => new(
        Profile.Cash, Profile.Gold, Profile.Silver, Profile.Cap, Profile.Energy,
        Enumerable.Range(0, Constants.MAP_NUMBER).Sum(map => ProfileStgData.GetStgData(map).moneyResetMissionCount),
        [.. Enumerable.Range(0, Constants.MAP_NUMBER)
            .Select(map => Enum.GetValues<CMissionName>().Sum(ProfileStgData.GetStgData(map).GetIndex))],
        [.. ProfileItemConfigs.itemDataList.Select(item => item.countSafe)],
        [.. ProfileGunConfigs.allArray.Select(Gun.Of)]);

    /// <summary>
    /// The equality generated for a record would compare the arrays by reference, and two snapshots
    /// would never match.
    /// </summary>
    public bool Equals(Belongings? other) => other != null && Lines().SequenceEqual(other.Lines());

    /// <summary>
    /// Equal snapshots have equal cash, which is all that a hash code needs.
    /// </summary>
    public override int GetHashCode() => Cash;

    /// <summary>
    /// Lines are paired by position, so both snapshots must list the same goods in the same order.
    /// </summary>
    public string Changes(Belongings to) => string.Join(", ",
        from pair in Lines().Zip(to.Lines())
        where pair.First != pair.Second
        select $"{pair.First.Name} {pair.First.Value} → {pair.Second.Value}");

    /// <summary>Lists everything that isn't 0.</summary>
    public override string ToString() =>
        string.Join(", ", Lines().Where(line => line.Value != 0).Select(line => $"{line.Name} {line.Value}"));

    IEnumerable<(string Name, int Value)> Lines()
    {
        yield return ("coins", Cash);
        yield return ("gems", Gold);
        yield return ("silver", Silver);
        yield return ("caps", Cap);
        yield return ("energy", Energy);
        yield return ("mission resets", Resets);
        yield return ("skipped waits", Skips);
        for (int i = 0; i < Won.Length; i++) yield return ($"missions won on map {i}", Won[i]);
        for (int i = 0; i < Items.Length; i++) yield return (ProfileItemConfigs.itemDataList[i].name, Items[i]);
        foreach (var gun in Guns)
        {
            yield return (gun.Name, gun.IsOwned ? 1 : 0);
            yield return (gun.Name + " skins", gun.Skins);
            // Level and timer share one number: level 3 gives 6, or 7 while its timer is set, and
            // level 4 gives 8.
            for (int part = 0; part < gun.Levels.Length; part++)
                yield return ($"{gun.Name} {(GunAccessType)part}", gun.Levels[part] * 2 + (gun.Timers[part] ? 1 : 0));
        }
    }
}

namespace Linxi.Game;

public enum PartStatus
{
    /// <summary>The part's next level is for sale.</summary>
    Idle,

    /// <summary>An upgrade was paid for and is in progress.</summary>
    Running,

    /// <summary>A finished upgrade waits to be collected.</summary>
    Ready,

    /// <summary>The part has the highest level.</summary>
    Full,
}

/// <summary>One of the six parts of a weapon, which are upgraded level by level.</summary>
public readonly record struct GunPart(string Gun, GunAccessType Type)
{
    /// <summary>The level of the body at which the weapon gets its second skin.</summary>
    public const int LevelOfSecondSkin = 3;

    public int Level => Record.levels[(int)Type];

    /// <summary>The bonus and prices of the next level; null at the highest one.</summary>
    public GunAccessory? Next =>
        Level < GunLevels.MaxLevel ? GunDataResources.GetGun(Gun)?.Get(Level + 1, Type) : null;

    public PartStatus Status =>
        Next == null ? PartStatus.Full
        : !Record.IsUpgrading((int)Type) ? PartStatus.Idle
        : SecondsLeft > 0 ? PartStatus.Running
        : PartStatus.Ready;

    /// <summary>The seconds until the running upgrade is finished.</summary>
    public int SecondsLeft
    {
        get
        {
            // A clock that was set back would lengthen the wait, and raise the price of ending it.
            if (Record.UpgradeStartTime((int)Type) > Clock.Utc) Start();
            return (int)MathF.Round(Next?.upgradeTime ?? 0) - Record.UpgradePastSeconds((int)Type);
        }
    }

    /// <summary>The price in gems for finishing the running upgrade now.</summary>
    public int FinishPrice => CommonTools.GetTimeCostGold(SecondsLeft);

    ProfileGunData Record => ProfileGunData.GetGunData(Gun);

    public static IEnumerable<GunPart> Of(string gun) => Enum.GetValues<GunAccessType>().Select(type => new GunPart(gun, type));

    /// <summary>Offers the next level. Bought with gems it is there at once, with other money it may take its time.</summary>
    /// <returns>Null if the level isn't sold for this money.</returns>
    public Deal? Buy(MoneyType money)
    {
        if (Status != PartStatus.Idle || Next is not { } next) return null;
        bool isGems = money == MoneyType.Gold;
        float amount = isGems ? next.upgradeGold : money == GunDeals.Coins(Gun) ? next.upgradeCash : 0;
        bool isGift = isGems && next.upgradeCash <= 0;
        if (amount <= 0 && !isGift) return null;
        return Offer(new Price(money, (int)amount), PartStatus.Idle, takesTime: !isGems && next.upgradeTime > 0);
    }

    /// <param name="shown">The price that the player has seen. He never pays more.</param>
    /// <returns>Null if no upgrade is running.</returns>
    public Deal? Finish(int shown) => Status != PartStatus.Running
        ? null
        : Offer(new Price(MoneyType.Gold, Math.Min(FinishPrice, shown)), PartStatus.Running, takesTime: false);

    /// <summary>Collects a finished upgrade.</summary>
    public bool Collect()
    {
        if (Status != PartStatus.Ready) return false;
        Complete();
        return true;
    }

    Deal Offer(Price price, PartStatus status, bool takesTime)
    {
        var part = this;
        int level = Level;
        return new Deal(
            price,
            () => part.Record.isOwned && part.Level == level && part.Status == status,
            takesTime ? part.Start : part.Complete);
    }

    void Start()
    {
        Record.upgradeStartTimeStrs[(int)Type] = Clock.ToText(Clock.Utc);
        Profile.UpdateGun(Gun);
    }

    void Complete()
    {
        Record.upgradeStartTimeStrs[(int)Type] = "";
        Record.levels[(int)Type]++;
        if (Type == GunAccessType.Barrel && Level >= LevelOfSecondSkin) Record.textureState |= ProfileGunData.BodySkin;
        Profile.UpdateGun(Gun);
        Profile.GetGunNumber();
    }
}

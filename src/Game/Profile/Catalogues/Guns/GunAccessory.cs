namespace Linxi.Game;

/// <summary>One row of a stat sheet: a weapon's base values, or the bonus of one part at one level.</summary>
public sealed class GunAccessory
{
    public float dmg;

    /// <summary>Shots per second.</summary>
    public float frate;
    public float stable;
    public float zoom;
    public float clipVolume;
    public float reloadTime;

    /// <summary>Rounds carried, the clip included.</summary>
    public float maxBullet;

    /// <summary>
    /// The price in coins and in gems. The base row has that of the weapon, the row of a part that of the upgrade.
    /// </summary>
    public float upgradeCash, upgradeGold;
    public float upgradeTime;
    public float hitPower;
    public float orginalAccur;

    public GunAccessory Clone() => (GunAccessory)MemberwiseClone();

    /// <summary>Adds the bonus of a part. Prices, upgrade time and hit power are not summed.</summary>
    public void Add(GunAccessory accessory)
    {
        dmg += accessory.dmg;
        frate += accessory.frate;
        stable += accessory.stable;
        zoom += accessory.zoom;
        clipVolume += accessory.clipVolume;
        reloadTime += accessory.reloadTime;
        maxBullet += accessory.maxBullet;
        orginalAccur += accessory.orginalAccur;
    }
}

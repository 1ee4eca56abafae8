/*
 * Breaks a box on its first hit and hands out what its parameters name. Hit shatters the pieces,
 * then reads a content word and a number, and tops up the clip, the hero's health or the cash. Any
 * other word is taken as the name of a zombie type to spawn.
 */
namespace Linxi.Game;

/// <summary>Breaks at the first hit. Parameters: "bullet", "hp", "cash" or a zombie type; number; optionally R, G, B.</summary>
public sealed class GameItemBreakBox : GameItemInteractive
{
    const int CrawlBehaviour = 14;

    const float SpawnRangePerSize = 0.22f;

    /// <summary>The fraction of the bullets that each class of weapon gets.</summary>
    public float rifleBullet = 0.7f, shotGunBullet = 0.5f, handGunBullet = 1, sniperBullet = 0.3f;

    bool isBroken;

    public override void Show()
    {
        base.Show();
        foreach (var tool in Owner.GetAllBelow<CShatterTool>())
            tool.vertexColor = Parameters.ColorIfCountIs(5);
    }

    public override void Hit(float dmg, float force, Vector3 forceDir, Vector3 postion, bool isHitByBullet)
    {
        // The flag is set before the parameters are read, so a later hit never pays out twice, and
        // a box with unreadable parameters still breaks.
        if (isBroken) return;
        isBroken = true;
        var collider = Owner.Get<Collider>();
        // Measured before the collider goes off, for the spawn range in AddZombie; without a
        // collider the range is 0.
        var size = collider?.Bounds.Size ?? Vector3.Zero;
        collider?.On = false;
        foreach (var tool in Owner.GetAllBelow<CShatterTool>())
            tool.RemoveAllPoly();

        string content = "";
        int number = 0;
        if (!Parameters.Read(ref content).Read(ref number).IsValid) return;
        switch (content.ToLowerInvariant())
        {
            case "bullet": AddBullet(number); break;
            // The setter caps the result at maxHp and keeps a dead hero at 0.
            case "hp": HeroController.INSTANCE?.hp += number; break;
            case "cash": Profile.UpdateCash(number); break;
            case var name: AddZombie(name, number, size); break;
        }
    }

    // The bullets refill the clip from the hero's ammunition, and don't add to it.
    void AddBullet(int number)
    {
        if (GameWeapon.Current is not { } weapon) return;
        float ratio = weapon.gunType switch
        {
            GunType.Pistol => handGunBullet,
            GunType.Rifle => rifleBullet,
            GunType.Shotgun => shotGunBullet,
            GunType.Sniper => sniperBullet,
            _ => 0,
        };
        // The cast drops fractions: 15 bullets at ratio 0.5 add 7, and a clip of 5 with
        // currentBullet 10 ends at 10, not 12.
        weapon.currentClipBullet = Math.Clamp(weapon.currentClipBullet + (int)(ratio * number), 0, weapon.currentBullet);
    }

    void AddZombie(string name, int number, Vector3 size)
    {
        var row = ZombieTypeManager.typeItems
            .FirstOrDefault(type => type.name.Trim().Equals(name, StringComparison.OrdinalIgnoreCase));
        if (row is not { type: >= 0 })
        {
            Log.Warning("Can't found type:" + name);
            return;
        }
        // Together these are always the two smallest sides, whichever axis is longest: a 1 by 2 by
        // 3 box gives 1 and 2, so a range of 1.5 * 0.22 = 0.33.
        float shortest = Math.Min(size.X, size.Y), middle = Math.Min(Math.Max(size.X, size.Y), size.Z);
        StgZombieBornDealer.StartFromGame(
        [
            new StgZombieWave
            {
                type = row.type,
                behaviour = CrawlBehaviour,
                minCount = number,
                maxCount = number,
                position = Owner.Position,
                isFromBox = true,
                range = (shortest + middle) / 2 * SpawnRangePerSize,
            },
        ]);
    }
}

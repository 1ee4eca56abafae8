namespace Linxi.Game;

/// <summary>Breaks at the first hit. Text: "bullet", "hp", "cash" or a zombie type; a number; optionally R, G, B.</summary>
public sealed class GameItemBreakBox : GameItemInteractive
{
    const int CrawlsOut = 14;

    /// <summary>The share of the bullets that each class of weapon gets.</summary>
    public float rifleBullet = 0.7f, shotGunBullet = 0.5f, handGunBullet = 1, sniperBullet = 0.3f;

    bool isBroken;

    public override void Show()
    {
        base.Show();
        foreach (var tool in Owner.GetAllBelow<CShatterTool>())
            tool.vertexColor = Fields.ColorIfCountIs(5);
    }

    public override void Hit(float dmg, float force, Vector3 forceDir, Vector3 postion, bool isHitByBullet)
    {
        if (isBroken) return;
        isBroken = true;
        var collider = Owner.Get<Collider>();
        var size = collider?.Bounds.Size ?? Vector3.Zero;
        collider?.On = false;
        foreach (var tool in Owner.GetAllBelow<CShatterTool>())
            tool.RemoveAllPoly();

        string boxType = "";
        int number = 0;
        if (!Fields.Read(ref boxType).Read(ref number).IsSound) return;
        switch (boxType.ToLowerInvariant())
        {
            case "bullet": AddBullet(number); break;
            case "hp": HeroController.INSTANCE?.hp += number; break;
            case "cash": Profile.UpdateCash(number); break;
            case var name: AddZombie(name, number, size); break;
        }
    }

    // It fills the clip from what the hero carries; it adds nothing to that.
    void AddBullet(int number)
    {
        if (GameWeapon.Current is not { } weapon) return;
        float share = weapon.gunType switch
        {
            GunType.Pistol => handGunBullet,
            GunType.Rifle => rifleBullet,
            GunType.Shotgun => shotGunBullet,
            GunType.Sniper => sniperBullet,
            _ => 0,
        };
        weapon.currentClipBullet = Math.Clamp(weapon.currentClipBullet + (int)(share * number), 0, weapon.currentBullet);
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
        float shortest = Math.Min(size.X, size.Y), middle = Math.Min(Math.Max(size.X, size.Y), size.Z);
        StgZombieBornDealer.StartFromGame(
        [
            new StgZombieWave
            {
                type = row.type,
                behaviour = CrawlsOut,
                minCount = number,
                maxCount = number,
                position = Owner.Position,
                range = (shortest + middle) / 2 * 0.22f,
            },
        ]);
    }
}

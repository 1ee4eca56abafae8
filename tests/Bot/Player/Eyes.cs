namespace Linxi.Bot;

/// <summary>Something to shoot at, and the collider on it to aim for.</summary>
sealed record Mark(Component Target, Collider Spot)
{
    public Vector3 Point => Spot.Bounds.Center;
    public float Distance => Vector3.Distance(Point, Eyes.Position);
    public bool IsGone =>
        Spot is not { IsRunning: true } || Target is ZombieAbs { isDead: true } or ZombieAbs { isLogicKilled: true };
}

/// <summary>Chooses the next mark among the things that nothing hides.</summary>
static class Eyes
{
    const float Range = 22, ShotgunRange = 15, HeadRange = 14, SafeDistance = 11, BarrelReach = 6;

    // What is out of view is only noticed when it is this near, or when there is nothing else to do.
    const float HalfView = 40, Earshot = 7;

    // Farther off than this, somebody who is half hidden is overlooked.
    const float GlimpseRange = 11;

    // A mark is kept until another is this much nearer.
    const float Loyalty = 3;

    public static SceneObject Camera => GameCameraController.INSTANCE!.mainCameraTrans;
    public static Vector3 Position => Camera.Position;

    public static Mark? BestMark(HeroController hero, GameWeapon weapon, Mark? current)
    {
        float range = weapon.gunType == GunType.Shotgun ? ShotgunRange : Range;
        var enemy = StgZombieBornDealer.zombies
            .Where(zombie => zombie is { noHurt: false, isLogicKilled: false })
            .Select(MarkOn)
            .Where(mark => mark?.Distance < range)
            .MinBy(mark => mark!.Distance + (mark.Target == current?.Target ? -Loyalty : IsNoticed(mark) ? 0 : Range));
        if (enemy?.Distance < SafeDistance) return enemy;

        var things = Scene.Roots.Select(root => root.Get<GameItemInteractive>()).OfType<GameItemInteractive>();
        return things.Where(thing => IsWorthAShot(thing, hero, isCalm: enemy == null))
            .Select(thing => Visible(thing, thing.Owner.Get<Collider>()))
            .FirstOrDefault(mark => mark?.Distance < Range) ?? enemy;
    }

    public static int EnemiesAround(Vector3 place, float within) =>
        StgZombieBornDealer.zombies.Count(zombie => Vector3.Distance(zombie.Owner.Position, place) < within);

    static bool IsNoticed(Mark mark) => mark.Distance < Earshot || Camera.Forward.AngleTo(mark.Point - Position) < HalfView;

    static bool IsWorthAShot(GameItemInteractive thing, HeroController hero, bool isCalm) => thing switch
    {
        GameItemOilBox barrel => barrel.hp > barrel.burnHp && EnemiesAround(barrel.Owner.Position, BarrelReach) >= 3,
        GameItemItemBox { itemName: "blood" } kit => hero.hp + kit.count <= HeroController.maxHp,
        GameItemItemBox => isCalm || GameWeapon.Current!.currentBullet <= GameWeapon.Current.clipCapacity,
        GameItemGiftBox or GameItemBreakBox => isCalm,
        _ => false,
    };

    static Mark? MarkOn(ZombieAbs zombie)
    {
        var (head, body) = (Visible(zombie, zombie.zombieHeadCollider), Visible(zombie, zombie.zombieBodyCollider));
        if (head == null || body == null) return (head ?? body) is { Distance: < GlimpseRange } glimpse ? glimpse : null;
        bool needsHeads = HeroController.INSTANCE!.stgData.dataHead.stgType == StgType.THeadshot;
        return needsHeads || head.Distance < HeadRange ? head : body;
    }

    static Mark? Visible(Component target, Collider? spot)
    {
        if (spot is not { IsRunning: true }) return null;
        var hit = Physics.Ray(Position, (spot.Bounds.Center - Position).Normalized, 2 * Range, LayerMask.Except("2DUI"));
        return hit?.Object.Root == target.Owner ? new Mark(target, spot) : null;
    }
}

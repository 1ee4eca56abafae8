namespace Linxi.Bot;

/// <summary>A target, with the collider to aim at.</summary>
sealed record Target(Component Entity, Collider Collider)
{
    /// <summary>A grenade that misses the feet still bursts beside them.</summary>
    public Vector3 Point => TargetFinder.HasLauncher && !TargetFinder.NeedsHeads && Entity is ZombieAbs and not ZombieBoss
        ? Entity.Owner.Position
        : Collider.Bounds.Center;

    public float Distance => Vector3.Distance(Point, TargetFinder.Position);

    public bool IsGone =>
        Collider is not { IsRunning: true } || Entity is ZombieAbs { isDead: true } or ZombieAbs { isLogicKilled: true };
}

/// <summary>Chooses the next target among all that are in line of sight.</summary>
static class TargetFinder
{
    const float Range = 22, FarRange = 45, ShotgunRange = 15, ScopeRange = 160;
    const float SafeDistance = 11, BarrelReach = 6;

    // Enemies out of view are only noticed within this range, or when there is no other target.
    const float ViewAngle = 40, NoticeRange = 7;

    // A boss is shot at from further away than anyone else.
    const float BossRange = 70;

    // From a vehicle some are too far below to aim at.
    const float SteepestAim = 52;

    // Half-hidden enemies are overlooked beyond this range.
    const float GlimpseRange = 11;

    // The target is kept until another one is this much nearer.
    const float SwitchDistance = 3;

    // A special enemy counts as this much nearer than it is.
    const float DangerDistance = 8;
    const int CommonDanger = 5;

    // With a launcher, each enemy beside the target makes it count as this much nearer.
    const float BlastRange = 4, CrowdDistance = 4;

    // A rifleman is dangerous from afar: he always counts as this far away.
    const float RiflemanDistance = 15;

    public static SceneObject Camera => GameCameraController.INSTANCE!.mainCameraTrans;
    public static Vector3 Position => Camera.Position;

    /// <summary>Whether a sniper rifle is in hand.</summary>
    public static bool HasScope => GameWeapon.Current is { gunType: GunType.Sniper };

    /// <summary>Whether enemies may never come nearer, so that it shoots at any distance.</summary>
    static bool CannotWait => HasScope || ZombieTarget.isExist;

    /// <summary>Whether the weapon in hand fires grenades, which hit all who stand together.</summary>
    public static bool HasLauncher => GameWeapon.Current is { IsLauncher: true };

    /// <summary>Whether the mission counts head shots, or pays more than double for them.</summary>
    public static bool NeedsHeads => HeroController.INSTANCE!.stgData.dataHead.stgType == StgType.THeadshot
        || HasScope && GameStgLoader.missionName == CMissionName.ACTIVITY;

    // During a boss fight it picks up ammunition earlier: there is little time to look for it.
    static int ClipsToKeep => LogicRoot.bossInstance != null ? 4 : 1;

    static float SightRange => HasScope ? ScopeRange : HeroSeat.Taken != null ? FarRange : Range;

    /// <summary>The boss, if he can be seen.</summary>
    public static Target? Boss(Attention attention) =>
        StgZombieBornDealer.zombies.OfType<ZombieBoss>().Select(boss => TargetOn(boss, attention))
            .FirstOrDefault(boss => boss?.Distance < BossRange);

    /// <param name="seesThrown">Whether he shoots down what is thrown at him.</param>
    public static Target? BestTarget(
        HeroController hero, GameWeapon weapon, Target? current, Attention attention, bool seesThrown = true)
    {
        float range = weapon.gunType == GunType.Shotgun && !CannotWait ? ShotgunRange : SightRange;
        if (seesThrown && ThrownThing(range) is { } thrown) return thrown;
        var enemy = StgZombieBornDealer.zombies
            .Where(zombie => zombie is { noHurt: false, isLogicKilled: false } and not ZombieBoss { DeflectsHits: true })
            .Select(zombie => TargetOn(zombie, attention))
            .Where(target => target?.Distance < RangeFor(target?.Entity, range))
            .Where(target => attention.Notices(target!))
            .MinBy(target => Priority(target!, current));
        if (enemy?.Distance < SafeDistance) return enemy;

        var items = Scene.Roots.Select(root => root.Get<GameItemInteractive>()).OfType<GameItemInteractive>();
        return items.Where(item => IsWorthShooting(item, hero, isCalm: enemy == null))
            .Select(item => Visible(item, item.Owner.Get<Collider>()))
            .FirstOrDefault(target => target?.Distance < SightRange) ?? enemy;
    }

    public static int CountEnemies(Vector3 position, float within) =>
        StgZombieBornDealer.zombies.Count(zombie => Vector3.Distance(zombie.Owner.Position, position) < within);

    public static bool IsInView(Target target) => Camera.Forward.AngleTo(target.Point - Position) < ViewAngle;

    static float Priority(Target target, Target? current) =>
        Urgency(target) + (target.Entity == current?.Entity ? -SwitchDistance : IsNoticed(target) ? 0 : Range)
        - (HasLauncher ? CrowdDistance * CountEnemies(target.Entity.Owner.Position, BlastRange) : 0);

    // With a sniper rifle it protects somebody else, so an enemy's distance to his victim counts.
    static float Urgency(Target target) => target.Entity is not ZombieAbs zombie ? target.Distance
        : zombie is ZombieSodierSniper ? RiflemanDistance
        : (HasScope ? zombie.DistanceToGoal : target.Distance) - (zombie.dangerLevel > CommonDanger ? DangerDistance : 0);

    /// <summary>Nobody waits for those who strike from where they are.</summary>
    static float RangeFor(Component? enemy, float usual) => enemy switch
    {
        ZombieBoss => BossRange,
        ZombieCrystalPolluter { isFrenzyd: false } or ZombieBoss1 or ZombieSodierSniper => Math.Max(usual, FarRange),
        _ => usual,
    };

    /// <summary>A thrown thing on its way, such as spit or a grenade.</summary>
    static Target? ThrownThing(float range) => Scene.All<GameItemZombieThrow>()
        .Where(thing => thing.Owner.Parent == null && !thing.isExploded)
        .Select(thing => Visible(thing, thing.Owner.GetBelow<Collider>()))
        .FirstOrDefault(target => target?.Distance < (target?.Entity is GameItemBossProp ? BossRange : range));

    static bool IsNoticed(Target target) => target.Distance < NoticeRange || IsInView(target);

    static bool IsWorthShooting(GameItemInteractive item, HeroController hero, bool isCalm) => item switch
    {
        GameItemOilBox barrel => barrel.hp > barrel.burnHp && CountEnemies(barrel.Owner.Position, BarrelReach) >= 3,
        GameItemItemBox { itemName: "blood" } medkit => hero.hp + medkit.count <= HeroController.maxHp,
        GameItemItemBox => isCalm || GameWeapon.Current!.currentBullet <= ClipsToKeep * GameWeapon.Current.clipCapacity,
        GameItemGiftBox or GameItemBreakBox => isCalm,
        _ => false,
    };

    static Target? TargetOn(ZombieAbs zombie, Attention attention)
    {
        if (WeakSpot(zombie) is { } spot && Visible(zombie, spot) is { } weakness) return weakness;
        var (head, body) = (Visible(zombie, zombie.zombieHeadCollider), Visible(zombie, zombie.zombieBodyCollider));
        if (head == null || body == null)
            return (head ?? body) is { } glimpse && (CannotWait || glimpse.Distance < GlimpseRange) ? glimpse : null;
        return NeedsHeads || attention.AimsAtHead(zombie, head.Distance) ? head : body;
    }

    static Collider? WeakSpot(ZombieAbs zombie) => zombie is ZombieCrystalPolluter { isFrenzyd: false }
        ? zombie.Owner.GetAllBelow<Collider>().Find(static collider => collider.Owner.Tag == "EnemySpecial")
        : null;

    static Target? Visible(Component entity, Collider? collider)
    {
        if (collider is not { IsRunning: true }) return null;
        var line = collider.Bounds.Center - Position;
        if (line.Pitch > SteepestAim) return null;
        var hit = Physics.Raycast(Position, line.Normalized, 2 * line.Length(), GunBulletBase.Shootable);
        return hit?.Object.Root == entity.Owner ? new Target(entity, collider) : null;
    }
}

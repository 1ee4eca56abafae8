namespace Linxi.Bot;

/// <summary>Chooses among targets that are only there to be shot for points.</summary>
static class ScoreTargets
{
    const float Range = 45, ScopeRange = 90, HeadRange = 20;

    // In degrees. The target is kept until another one is this much nearer to the line of sight.
    const float SwitchAngle = 6;

    public static Target? Best(Target? current)
    {
        float range = TargetFinder.HasScope ? ScopeRange : Range;
        return Scene.All<GameItemInteractive>()
            .Where(IsWorthPoints)
            .Select(item => new Target(item, item.Owner.Get<Collider>()!))
            .Where(target => target.Distance < range && IsVisible(target))
            .MinBy(target => AngleTo(target) - (target.Entity == current?.Entity ? SwitchAngle : 0));
    }

    static bool IsWorthPoints(GameItemInteractive item) => item switch
    {
        GameItemWineBottle => true,
        GameItemOneBrick stone => stone.score > 0,
        ChickenRun hen => !hen.isDead,
        GameItemTargetCollider zone => zone.Owner.GetAbove<GameItemTarget>() is { isFallDown: false }
            && zone.IsHead == Vector3.Distance(zone.Owner.Position, TargetFinder.Position) < HeadRange,
        _ => false,
    };

    static float AngleTo(Target target) => TargetFinder.Camera.Forward.AngleTo(target.Point - TargetFinder.Position);

    static bool IsVisible(Target target)
    {
        var line = target.Point - TargetFinder.Position;
        var hit = Physics.Raycast(TargetFinder.Position, line.Normalized, 2 * line.Length(), GunBulletBase.Shootable);
        return hit?.Object == target.Entity.Owner;
    }
}

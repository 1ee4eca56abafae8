namespace Linxi.Game;

/// <summary>Still water: drops fall into it, and each shot and blast leaves rings.</summary>
public sealed class GameItemWater : GameItemInteractive
{
    const string Splash = "Effect/WaterSplash";

    Wave surface => field ??= Owner.Require<Wave>();

    public override void Hit(float dmg, float force, Vector3 forceDir, Vector3 postion, bool isHitByBullet)
    {
        surface.AffectOnWorld(postion);
        if (isHitByBullet) PrefabResources.Spawn(Splash, postion);
    }

    protected override void Step() => surface.random();
}

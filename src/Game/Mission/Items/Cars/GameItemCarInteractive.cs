namespace Linxi.Game;

/// <summary>A car that the player's first shot turns into a lure, which also calls the next wave early. Text: seconds.</summary>
public sealed class GameItemCarInteractive : GameItemInteractive
{
    const float DefaultSeconds = 10;

    ZombieTarget? carTarget;
    bool isHit;
    float countTime;

    public override void Hit(float dmg, float force, Vector3 forceDir, Vector3 postion, bool isHitByBullet)
    {
        if (isHitByBullet && !isHit) HitByUser();
    }

    protected override void Step()
    {
        if (carTarget == null || (countTime -= Time.Delta) > 0) return;
        ZombieCalls.Release(carTarget);
        carTarget = null;
    }

    void HitByUser()
    {
        isHit = true;
        if (Fields.Count == 1) Fields.Read(ref countTime);
        if (countTime <= 0) countTime = DefaultSeconds;
        carTarget = ZombieCalls.Lure(Owner);

        var hero = HeroController.INSTANCE!;
        if (hero.GetCurrentEvent() is StgEventZombieBorn next && next != hero.stgData.evtList[^1]) hero.StartCurrentEvent();
    }
}

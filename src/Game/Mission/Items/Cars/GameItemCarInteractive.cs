namespace Linxi.Game;

/// <summary>A car whose alarm goes off at the player's first shot and starts the next wave early. Parameters: seconds.</summary>
public sealed class GameItemCarInteractive : GameItemInteractive
{
    const float DefaultSeconds = 10;

    bool isHit;

    public override void Hit(float dmg, float force, Vector3 forceDir, Vector3 postion, bool isHitByBullet)
    {
        if (!isHitByBullet) return;
        Surface.Metal.ShowImpact(postion, -forceDir);
        if (!isHit) HitByUser();
    }

    void HitByUser()
    {
        isHit = true;
        float countTime = 0;
        if (Parameters.Count == 1) Parameters.Read(ref countTime);
        Owner.Require<CarSiren>().StartAlarm(countTime > 0 ? countTime : DefaultSeconds);

        var hero = HeroController.INSTANCE!;
        if (hero.GetCurrentEvent() is StgEventZombieBorn next && next != hero.stgData.evtList[^1]) hero.StartCurrentEvent();
    }
}

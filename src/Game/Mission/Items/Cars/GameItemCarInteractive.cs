namespace Linxi.Game;

/// <summary>A car that the player's first shot turns into a lure, which also calls the next wave early. Text: seconds.</summary>
public sealed class GameItemCarInteractive : GameItemInteractive
{
    const float DefaultSeconds = 10;

    bool isHit;

    public override void Hit(float dmg, float force, Vector3 forceDir, Vector3 postion, bool isHitByBullet)
    {
        if (!isHitByBullet) return;
        Surface.Metal.Answer(postion, -forceDir);
        if (!isHit) HitByUser();
    }

    void HitByUser()
    {
        isHit = true;
        float countTime = 0;
        if (Fields.Count == 1) Fields.Read(ref countTime);
        Owner.Require<CarSiren>().SoundFor(countTime > 0 ? countTime : DefaultSeconds);

        var hero = HeroController.INSTANCE!;
        if (hero.GetCurrentEvent() is StgEventZombieBorn next && next != hero.stgData.evtList[^1]) hero.StartCurrentEvent();
    }
}

namespace Linxi.Game;

/// <summary>Walks the hero to his next position and turns the camera to its target there.</summary>
sealed class StgHeroMoveDealer(StgEventHeroMove move) : StgEventDealer
{
    readonly bool followsMove = Hero.GetPreviousEvent() is StgEventHeroMove;
    HeroWalk? walk;
    bool isArrived;
    float turnTime;

    protected override string Missing => $"to {move.position}";

    protected override void Execute()
    {
        // An unfinished move would wait for its own destination, time out, and stop him in the middle of this one.
        foreach (var earlier in Scene.All<StgHeroMoveDealer>().Where(other => other != this && !other.isWaiting))
            earlier.Finish();
        if (!followsMove)
        {
            if (move.isChangeRot) HeroWalk.TurnBody(move.isBack);
            GameWeapon.Current?.ReleaseAim();
        }
        walk = new HeroWalk(move.position, move.speed, move.isRun);
        GameSlowMotion.INSTANCE.Clear();
    }

    protected override void Tick()
    {
        if (isArrived)
        {
            if ((turnTime += Time.UnpausedDelta) >= GameCameraController.TurnSeconds) Finish();
        }
        else if (walk?.HasArrived() == true) Arrive();
    }

    void Arrive()
    {
        isArrived = true;
        bool keepsWalking = move.isBlock && Hero.GetCurrentEvent() is StgEventHeroMove;
        if (!keepsWalking) HeroWalk.Stop();
        if (move.notifyZombie) StgZombieBornDealer.WakeUpAllZombies();
        if (move.target.Length() < 1) Finish();
        else GameCameraController.INSTANCE!.TurnTowards(move.target - move.position);
    }
}

namespace Linxi.Game;

/// <summary>Walks the hero to his next position and turns the camera to its target there.</summary>
sealed class StgHeroMoveDealer(StgEventHeroMove move) : StgEventDealer
{
    const float ArriveDistance = 0.5f, TurnSeconds = 0.5f;
    const float StuckTimeout = 3, MinProgress = 0.05f;

    readonly bool followsMove = Hero.GetPreviousEvent() is StgEventHeroMove;
    bool isArrived;
    float shortestPath = float.MaxValue, stuckTime, turnTime;

    static GameCameraController Rig => GameCameraController.INSTANCE!;

    protected override void Execute()
    {
        // An unfinished move would wait for its own destination, time out, and stop him in the middle of this one.
        foreach (var earlier in Scene.All<StgHeroMoveDealer>().Where(other => other != this && !other.isWaiting))
            earlier.Finish();
        if (!followsMove)
        {
            if (move.isChangeRot && move.isBack) Rig.ExchangeCameraAngleY180();
            else if (move.isChangeRot) Rig.ExchangeCameraAngleY();
            GameWeapon.Current?.ReleaseAim();
        }
        Hero.agent.On = true;
        Hero.agent.Speed = move.speed;
        Hero.agent.Destination = move.position;
        if (move.isRun)
        {
            GameWeapon.Current?.SetRun();
            Rig.cameraShake.StartShake(0, 0.05f, 0, 0.45f);
        }
        GameSlowMotion.INSTANCE.Clear();
        GameMenu.INSTANCE!.gameController.canControlItem.Hold(Hero);
    }

    protected override void Tick()
    {
        if (isArrived)
        {
            if ((turnTime += Time.UnpausedDelta) >= TurnSeconds) Finish();
        }
        else if ((move.position - Hero.Owner.Position).Flat.Length() <= ArriveDistance || IsStuck()) Arrive();
    }

    bool IsStuck()
    {
        float path = Hero.agent.RemainingDistance;
        if (path < shortestPath - MinProgress)
        {
            shortestPath = path;
            stuckTime = 0;
        }
        if ((stuckTime += Time.Delta) < StuckTimeout) return false;
        Log.Warning($"The hero cannot reach {move.position} and stays at {Hero.Owner.Position}");
        return true;
    }

    void Arrive()
    {
        isArrived = true;
        bool keepsWalking = move.isBlock && Hero.GetCurrentEvent() is StgEventHeroMove;
        if (!keepsWalking) StopWalking();
        if (move.notifyZombie) StgZombieBornDealer.WakeUpAllZombies();
        if (move.target.Length() < 1) Finish();
        else TurnToTarget();
    }

    static void StopWalking()
    {
        Hero.agent.Stopped = true;
        GameWeapon.Current?.ReleaseRun();
        Rig.cameraShake.StopShake();
        Rig.gunShake.StopShake();
        GameMenu.INSTANCE!.gameController.canControlItem.Release(Hero);
    }

    void TurnToTarget()
    {
        var view = Quaternion.Conjugate(Rig.mainCameraTrans.Parent!.Rotation).Rotate(move.target - move.position);
        Rig.TurnTo(new Vector3(view.Pitch, view.Yaw, 0), TurnSeconds);
    }
}

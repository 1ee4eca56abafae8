namespace Linxi.Game;

/// <summary>The hero's walk to a position, for events and graphs. It begins at once.</summary>
sealed class HeroWalk
{
    const float ArriveDistance = 0.5f;
    const float StuckTimeout = 3, MinProgress = 0.05f;

    readonly Vector3 position;
    readonly float speed;
    readonly bool isRun;
    float shortestPath = float.MaxValue, stuckTime;
    bool isUnderWay;

    public HeroWalk(Vector3 position, float speed, bool isRun)
    {
        (this.position, this.speed, this.isRun) = (position, speed, isRun);
        if (!HeroFall.IsFalling) SetOff();
    }

    static HeroController Hero => HeroController.INSTANCE!;
    static GameCameraController Rig => GameCameraController.INSTANCE!;

    /// <summary>Turns the hero's body towards the view, or away from it.</summary>
    public static void TurnBody(bool isBack)
    {
        if (isBack) Rig.ExchangeCameraAngleY180();
        else Rig.ExchangeCameraAngleY();
    }

    public static void Stop()
    {
        Hero.agent.Stopped = true;
        GameWeapon.Current?.ReleaseRun();
        Rig.cameraShake.StopShake();
        Rig.gunShake.StopShake();
        GameMenu.INSTANCE!.gameController.canControlItem.Release(Hero);
    }

    /// <summary>
    /// Must be called in every step. A hero who gets no nearer counts as arrived. The walk pauses during a camera takeover, and
    /// resumes after a fall.
    /// </summary>
    public bool HasArrived()
    {
        if (HeroFall.IsFalling)
        {
            isUnderWay = false;
            return false;
        }
        if (!isUnderWay) SetOff();
        Hero.agent.Stopped = CameraTakeover.IsRunning;
        return !Hero.agent.Stopped && ((position - Hero.Owner.Position).Flat.Length() <= ArriveDistance || IsStuck());
    }

    void SetOff()
    {
        isUnderWay = true;
        Hero.agent.On = true;
        Hero.agent.Speed = speed;
        Hero.agent.Destination = position;
        GameMenu.INSTANCE!.gameController.canControlItem.Hold(Hero);
        if (!isRun) return;
        GameWeapon.Current?.SetRun();
        Rig.cameraShake.StartShake(0, 0.05f, 0, 0.45f);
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
        Log.Warning($"The hero cannot reach {position} and stays at {Hero.Owner.Position}");
        return true;
    }
}

namespace Linxi.Game;

/// <summary>A dash: the hero shoots to a point in a straight line, through everything.</summary>
public sealed class HeroSpecialMoveNode : LogicNode
{
    const float LeadIn = 0.5f, SearchRadius = 10, ShakeCycle = 0.05f, ShakeRate = 2, EffectFade = 0.1f;

    public Vector3 heroMovePosition;
    public float speed = 10;

    Vector3 startPosition, target;
    float duration, timeCount;
    bool isSpecailMove;

    static GameMenu Hud => GameMenu.INSTANCE!;

    public override bool HoldsHero => true;

    public override void ForceStop()
    {
        if (isActive && !isWaiting) End();
        base.ForceStop();
    }

    protected override void Created() => ScreenEffect.INSTANCE?.Prepare(CEffect.HeroRun);

    protected override void OnUpdateStart()
    {
        isSpecailMove = false;
        if (Navigation.Nearest(heroMovePosition, SearchRadius) is not { } ground)
        {
            Log.Warning($"{this}: there is no ground near {heroMovePosition}");
            DoFinish();
            return;
        }
        startPosition = Hero.Owner.Position;
        target = ground + Vector3.UnitY * Hero.agent.BaseOffset;
        duration = Math.Max(Vector3.Distance(startPosition, target) / speed, Time.RealDelta);
        timeCount = 0;
        Hero.agent.On = false;
        Rig.TurnTowards((target - startPosition).Flat);
    }

    protected override void OnUpdate()
    {
        if (timer <= LeadIn) return;
        if (!isSpecailMove) BeginRush();
        timeCount += Time.Delta;
        Hero.Owner.Position = Vector3.Lerp(startPosition, target, Math.Min(1, timeCount / duration));
        if (timeCount < duration) return;
        End();
        DoFinish();
    }

    void BeginRush()
    {
        isSpecailMove = true;
        ScreenEffect.INSTANCE?.PushEffect(CEffect.HeroRun, EffectFade);
        ScreenEffect.INSTANCE?.PlayHeroRunAirEffect(duration + EffectFade);
        Hud.gameController.canControl.Hold(this);
        Rig.canMove.Hold(this);
        Rig.cameraShake.StartShake(0.1f, 0.1f, 0.2f, ShakeCycle, ShakeRate);
        Hud.camShake.StartShake(7, 4, 0, ShakeCycle, ShakeRate);
        Rig.gunShake.StartShake(0.015f, 0.015f, 0.01f, ShakeCycle, ShakeRate);
    }

    void End()
    {
        Hero.agent.On = Hero.IsPlaying;
        if (!isSpecailMove) return;
        isSpecailMove = false;
        ScreenEffect.INSTANCE?.PopEffect(CEffect.HeroRun, EffectFade);
        Hud.gameController.canControl.Release(this);
        Rig.canMove.Release(this);
        foreach (var shake in new[] { Rig.cameraShake, Hud.camShake, Rig.gunShake })
            shake.StopShake(ShakeRate);
    }
}

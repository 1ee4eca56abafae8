/*
 * Moves the hero by setting his position directly, with his navigation agent switched off.
 * OnUpdateStart fixes the start, target and duration; OnUpdate waits out the lead-in, calls
 * BeginRush once and then interpolates until the duration has passed. End takes back what both
 * stages changed, on arrival as well as from ForceStop.
 */
namespace Linxi.Game;

/// <summary>A dash: the hero shoots to a point in a straight line, through everything.</summary>
public sealed class HeroSpecialMoveNode : LogicNode
{
    const float LeadIn = 0.5f, SearchRadius = 10, EffectFade = 0.1f;
    static readonly Vector3 ViewShake = new(0.1f, 0.1f, 0.2f);
    static readonly Vector2 DisplayShake = new(7, 4);

    public Vector3 heroMovePosition;
    public float speed = 10;

    Vector3 startPosition, target;
    float duration, timeCount;
    bool isSpecailMove;

    static GameMenu Hud => GameMenu.INSTANCE!;

    public override bool HoldsHero => true;

    public override void ForceStop()
    {
        // While the delay still runs, nothing has been changed. The test must precede the base
        // call, which resets both flags.
        if (isActive && !isWaiting) End();
        base.ForceStop();
    }

    protected override void Created() => ScreenEffect.INSTANCE?.Prepare(CEffect.HeroRun);

    protected override void OnUpdateStart()
    {
        isSpecailMove = false;
        if (HeroPlacement.OnGround(heroMovePosition, SearchRadius) is not { } ground)
        {
            Log.Warning($"{this}: there is no ground near {heroMovePosition}");
            DoFinish();
            return;
        }
        startPosition = Hero.Owner.Position;
        target = ground;
        // A distance of 20 at speed 10 takes 2 seconds. The lower bound matters when the hero
        // already stands on the target, because OnUpdate divides by this.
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
        HeroShake.Start(ViewShake, DisplayShake);
    }

    void End()
    {
        // Comes before the check below, because the agent is off from OnUpdateStart on, but the
        // holds and effects only exist after BeginRush.
        Hero.agent.On = Hero.IsPlaying;
        if (!isSpecailMove) return;
        isSpecailMove = false;
        ScreenEffect.INSTANCE?.PopEffect(CEffect.HeroRun, EffectFade);
        Hud.gameController.canControl.Release(this);
        Rig.canMove.Release(this);
        HeroShake.Stop();
    }
}

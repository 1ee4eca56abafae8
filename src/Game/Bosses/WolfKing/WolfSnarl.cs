/*
 * Runs the howl through three phases. Rearing lasts until the animation event calls Start, which
 * raises the moon, darkens the scene and begins the screen effect. Howling heals, grows and drains
 * in small steps until the duration is over, and Ending waits 0.7 seconds before Step writes the
 * final health and calls Done. Leave undoes what Start set up; it acts only while Howling, so a
 * second call does nothing.
 */
namespace Linxi.Game;

/// <summary>
/// The Wolf King howls in the dark, under a moon of his own. He is invulnerable, heals, may grow, and enrages all other zombies.
/// A red moon also drains the hero.
/// </summary>
sealed class WolfSnarl : BossAct
{
    const float MinSeconds = 0.01f, DrainInterval = 0.2f, EndSeconds = 0.7f;
    const float LightRange = 20, LightStrength = 3, LightLeft = 0.2f;

    enum Phase { Rearing, Howling, Ending }

    readonly ZombieWereWolf wolf;
    readonly float duration, totalHp, percent, size, healRate, startScale;

    /// <summary>The effect of a red moon on the hero; null under a white one.</summary>
    readonly RoarImpact? impact;

    Phase phase;
    float timer;
    WolfMoon? moon;

    public WolfSnarl(ZombieWereWolf wolf, WereWolfSnarlNode node)
    {
        this.wolf = wolf;
        // Kept above zero because the drain, the healing and the growth are divided by it.
        duration = Math.Max(node.Duration, MinSeconds);
        if (node.Damage > 0) impact = new(CEffect.ScreenNoise1, node.Damage / duration, DrainInterval);
        startScale = wolf.Scale;
        size = node.Size > 0 ? node.Size : startScale;
        totalHp = node.TotalHp > 0 ? node.TotalHp : wolf.totalHp;
        // Never less than his present share, so that a low value in the node can't cost him
        // health.
        percent = Math.Max(node.Percent, wolf.BossHpPercent());
        // Reckoned with the old full health: from 600 to 0.8 of 1000 in 4 seconds is 50 a second.
        healRate = (percent * wolf.totalHp - wolf.hp) / duration;
    }

    public bool IsRunning => phase == Phase.Howling;

    public override void Begin() => wolf.anim.CrossFade("roarstart", 0.1f);

    /// <summary>Called by the animation event at which he opens his mouth.</summary>
    public void Start()
    {
        if (phase != Phase.Rearing) return;
        (phase, timer) = (Phase.Howling, 0);
        wolf.snarlCount++;
        wolf.Bellow("snarl");
        moon = WolfMoon.Rise(wolf, Math.Max(size, startScale), isRed: impact != null);
        DarkenScene.INSTANCE?.SetLight(LightRange, LightStrength, LightLeft);
        DarkenScene.INSTANCE?.TurnBlack(wolf.Owner.Position);
        ScreenEffect.INSTANCE?.ChangeQuality(ScreenQuality.High);
        if (impact == null) ScreenEffect.INSTANCE?.PushEffect(CEffect.ScreenBlur0);
        else impact.Start(breathSeconds: duration);
    }

    public override void Step()
    {
        wolf.Brake();
        wolf.FaceVictim();
        float before = timer;
        timer += Time.Delta;
        // The whole seconds differ once a second, as from 1.98 to 2.01, which paces the calls to
        // rage.
        if (phase == Phase.Howling) Howl(isNewSecond: (int)timer != (int)before);
        else if (phase == Phase.Ending && timer > EndSeconds)
        {
            (wolf.totalHp, wolf.hp) = (totalHp, totalHp * percent);
            wolf.Done();
        }
    }

    public override void Leave()
    {
        if (phase != Phase.Howling) return;
        phase = Phase.Ending;
        wolf.FallSilent(EndSeconds);
        moon.Alive()?.Set();
        DarkenScene.INSTANCE?.ReturnNormal();
        if (impact == null) ScreenEffect.INSTANCE?.PopEffect(CEffect.ScreenBlur0);
        else impact.Stop();
    }

    void Howl(bool isNewSecond)
    {
        if (isNewSecond)
        {
            foreach (var zombie in StgZombieBornDealer.zombies)
                if (zombie != wolf) zombie.CallToRage();
        }
        wolf.hp += healRate * Time.Delta;
        wolf.Owner.LocalScale = new(float.Lerp(startScale, size, Math.Min(timer / duration, 1)));
        impact?.Drain();
        if (timer < duration) return;
        // Has to run while the phase is still Howling. It switches to Ending, for which the timer
        // then starts at 0.
        Leave();
        timer = 0;
        wolf.anim.CrossFade("roarend", 0.1f);
    }
}

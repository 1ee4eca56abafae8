/*
 * Drives the syringe clip by hand on real time, so the slow motion it starts midway does not slow
 * the clip itself. Inject shows the object and rewinds; Step then advances the timer, calls
 * TakeEffect once at injectPercent of the clip, and at the end hides the syringe and raises
 * injectEndDelegate.
 */
namespace Linxi.Game;

/// <summary>The syringe: plays in place of the weapon, on real time, and triggers slow motion part of the way through.</summary>
public sealed class GameInjection : RealTimeScale
{
    const string Clip = "INJECT";
    const float SlowMotionTime = 15, SlowMotionDuration = 1.5f, SlowMotionScale = 0.05f;

    const float FovPunchTime = 1.2f, FovPunch = 75;

    public ClipPlayer anim;
    public float injectPercent = 0.35f;

    float timer;
    bool isSlowMotion;

    public event Action? injectEndDelegate;

    public bool isPlaying { get; private set; }

    public void Inject()
    {
        Owner.Active = true;
        isPlaying = true;
        isSlowMotion = false;
        timer = 0;
        // The clip's own speed is zero because Step writes its time; otherwise both would move it.
        anim[Clip].Speed = 0;
        anim[Clip].Time = 0;
        anim.Play(Clip);
        anim.Sample();
        AudioManager.INSTANCE.PlayDelay("Effect/injection", 0.5f);
    }

    /// <summary>Hides the syringe without raising the end event.</summary>
    public void Stop()
    {
        isPlaying = false;
        Owner.Active = false;
    }

    protected override void Step()
    {
        timer += UpdateRealTimeDelta();
        if (!isPlaying) return;
        float injectTime = anim[Clip].Length;
        // With a clip of 2 seconds and 0.35, the effect starts at 0.7 seconds.
        if (!isSlowMotion && timer >= injectTime * injectPercent) TakeEffect();
        anim[Clip].Time = Math.Min(timer, injectTime);
        if (timer < injectTime) return;
        // Stop comes first, so listeners already see isPlaying as false.
        Stop();
        injectEndDelegate?.Invoke();
    }

    void TakeEffect()
    {
        isSlowMotion = true;
        GameSlowMotion.INSTANCE.Slow(GameSlowMotion.Inject, SlowMotionScale, SlowMotionTime, SlowMotionDuration);

        var punch = TweenFieldOfView.Begin(GameCameraController.INSTANCE!.mainCameraTrans, FovPunchTime, FovPunch);
        punch.style = UITweener.Style.PingPong;
        punch.isPingPongLoop = false;
        punch.delay = 0;
        punch.method = UITweener.Method.DampOut;
        punch.dampShakTimes = 1.2f;
        punch.dampLog = 1.5f;
    }
}

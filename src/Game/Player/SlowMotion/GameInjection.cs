namespace Linxi.Game;

/// <summary>The syringe: it plays in place of the weapon, on real time, and slows the world part of the way through.</summary>
public sealed class GameInjection : RealTimeScale
{
    const string Clip = "INJECT";
    const float slowMotionTime = 15, slowMotionDuration = 1.5f, slowMotionScale = 0.05f;

    public ClipPlayer anim;
    public float injectPercent = 0.35f;

    float timer;
    bool isSlowMotion;

    public event Action? injectEndDelegate;

    public bool isPlaying { get; private set; }

    public void Inject()
    {
        Owner.Active = true;
        (isPlaying, isSlowMotion, timer) = (true, false, 0);
        anim[Clip].Speed = 0;
        anim[Clip].Time = 0;
        anim.Play(Clip);
        anim.Sample();
        AudioManager.INSTANCE.PlayDelay("Effect/injection", 0.5f);
    }

    /// <summary>Puts the syringe away without reporting an end.</summary>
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
        if (!isSlowMotion && timer >= injectTime * injectPercent) TakeEffect();
        anim[Clip].Time = Math.Min(timer, injectTime);
        if (timer < injectTime) return;
        Stop();
        injectEndDelegate?.Invoke();
    }

    void TakeEffect()
    {
        isSlowMotion = true;
        GameSlowMotion.INSTANCE.Slow(GameSlowMotion.Inject, slowMotionScale, slowMotionTime, slowMotionDuration);

        var punch = TweenFieldOfView.Begin(GameCameraController.INSTANCE!.mainCameraTrans, 1.2f, 75);
        (punch.style, punch.isPingPongLoop, punch.delay) = (UITweener.Style.PingPong, false, 0);
        (punch.method, punch.dampShakTimes, punch.dampLog) = (UITweener.Method.DampOut, 1.2f, 1.5f);
    }
}

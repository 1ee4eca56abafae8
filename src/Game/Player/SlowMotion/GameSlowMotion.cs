namespace Linxi.Game;

/// <summary>Sets the time scale to the product of all slow-motion requests.</summary>
public sealed class GameSlowMotion : RealTimeScale
{
    /// <summary>The request that also adds a heartbeat and a screen effect.</summary>
    public const string Inject = "inject";

    /// <summary>The length of a request that lasts until it is stopped.</summary>
    public const float UntilStopped = 100_000;

    const float RushThreshold = 0.9f;

    readonly List<SlowMotionInfo> requests = [];
    readonly InjectionRush rush = new();

    public static GameSlowMotion INSTANCE =>
        field = field.Alive() ?? new SceneObject("SlowMotionController").Add<GameSlowMotion>();

    /// <summary>
    /// Requests slow motion. If a request of that name is active already, it jumps to the start of its hold phase. Ignored once
    /// the mission is decided.
    /// </summary>
    public void Slow(string motionName, float targetScale, float length, float? duration = null)
    {
        if (HeroController.INSTANCE is { IsPlaying: false }) return;
        var running = requests.Find(request => request.name == motionName);
        var request = running ?? new SlowMotionInfo(motionName);
        request.targetScale = targetScale;
        request.length = length;
        if (duration != null) request.duration = duration.Value;
        if (running == null) requests.Add(request);
        else request.timer = request.duration;
        On = true;
    }

    public void Stop(string motionName)
    {
        if (requests.RemoveAll(request => request.name == motionName) > 0) Step();
    }

    public void StopAllExcept(params string[] motionName)
    {
        if (requests.RemoveAll(request => !motionName.Contains(request.name)) > 0) Step();
    }

    public void Clear()
    {
        requests.Clear();
        Time.Scale = 1;
    }

    protected override void Step()
    {
        float seconds = UpdateRealTimeDelta();
        float speed = 1, injected = 1;
        foreach (var request in requests)
        {
            request.timer += seconds;
            speed *= request.scale;
            if (request.name == Inject) injected = request.scale;
        }
        requests.RemoveAll(static request => request.isFinished);

        if (injected <= RushThreshold) rush.FadeIn(speed, seconds);
        else rush.FadeOut(seconds);
        Time.Scale = speed;
    }

    protected override void Destroyed()
    {
        Clear();
        rush.Silence();
    }
}

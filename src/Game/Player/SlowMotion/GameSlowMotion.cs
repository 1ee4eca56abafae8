namespace Linxi.Game;

/// <summary>Sets the game's speed to the product of all wishes for slow motion.</summary>
public sealed class GameSlowMotion : RealTimeScale
{
    /// <summary>The wish that also brings a heartbeat and a look of its own.</summary>
    public const string Inject = "inject";

    readonly List<SlowMotionInfo> requests = [];
    readonly InjectionRush rush = new();

    public static GameSlowMotion INSTANCE =>
        field = field.Alive() ?? new SceneObject("SlowMotionController").Add<GameSlowMotion>();

    /// <summary>A wish that is running already goes to the start of its hold.</summary>
    public void Slow(string motionName, float targetScale, float length, float? duration = null)
    {
        var running = requests.Find(request => request.name == motionName);
        var request = running ?? new SlowMotionInfo(motionName);
        (request.targetScale, request.length, request.duration) = (targetScale, length, duration ?? request.duration);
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

        if (injected <= 0.9f) rush.Swell(speed, seconds);
        else rush.Ebb(seconds);
        Time.Scale = speed;
    }

    protected override void Destroyed()
    {
        Clear();
        rush.Silence();
    }
}

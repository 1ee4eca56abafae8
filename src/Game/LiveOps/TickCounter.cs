namespace Linxi.Game;

/// <summary>Counts down to the end of an event, second by second and through scene changes.</summary>
public sealed class TickCounter : Component
{
    static readonly Dictionary<string, TickCounter> map = [];

    public string tag = "";

    string name = "";

    /// <summary>Called once the end has passed, after <see cref="EndAction"/>.</summary>
    public Action? EndLogic;

    DateTime StartDate;
    TimeSpan duration;
    double nextTick;

    /// <summary>Gets the seconds that are left, as a number and as a text.</summary>
    Action<int, string>? TickAction;

    /// <summary>Get the object's name: at the end, and when the event hasn't begun yet.</summary>
    Action<string>? EndAction, EarlyAction;

    /// <param name="startDate">In milliseconds since 1970, as a text.</param>
    public static TickCounter Create(string name, string tag, string startDate, string EndDate,
        Action<int, string>? tickAction, Action<string>? endAction, Action<string>? earlyAction)
    {
        long start = long.Parse(startDate);
        var counter = new TickCounter
        {
            name = name,
            tag = tag,
            StartDate = NoticeDatas.GetApplicationDate(start),
            duration = TimeSpan.FromMilliseconds(long.Parse(EndDate) - start),
            TickAction = tickAction,
            EndAction = endAction,
            EarlyAction = earlyAction,
        };
        new SceneObject("TickCount_" + name).Add(counter).Owner.Survive();
        counter.Tick();
        return map[name] = counter;
    }

    public static void AddTickAction(string name, Action<int, string> newAct)
    {
        if (map.TryGetValue(name, out var counter)) counter.TickAction += newAct;
    }

    public static void AddEndAction(string name, Action<string> newAct)
    {
        if (map.TryGetValue(name, out var counter)) counter.EndAction += newAct;
    }

    protected override void Step()
    {
        if (Time.Real >= nextTick) Tick();
    }

    protected override void Destroyed()
    {
        if (map.GetValueOrDefault(name) == this) map.Remove(name);
    }

    void Tick()
    {
        nextTick = Time.Real + 1;
        var elapsed = NoticeDatas.ApplicationNowTime - StartDate;
        var left = duration - elapsed;
        if (elapsed < TimeSpan.Zero)
        {
            EarlyAction?.Invoke(Owner.Name);
            Owner.Destroy();
        }
        else if (left < TimeSpan.Zero)
        {
            EndAction?.Invoke(Owner.Name);
            EndLogic?.Invoke();
            Owner.Destroy();
        }
        else TickAction?.Invoke((int)left.TotalSeconds, CommonTools.FormatTime((int)left.TotalSeconds));
    }
}

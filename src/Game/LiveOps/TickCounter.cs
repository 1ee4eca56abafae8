namespace Linxi.Game;

/// <summary>Counts down the seconds to the end of an event, also across scene changes. There is one for each name.</summary>
public sealed class TickCounter : Component
{
    static readonly Dictionary<string, TickCounter> map = [];

    /// <summary>Called when the end has passed, after the other callbacks.</summary>
    public Action? EndLogic;

    string name = "";
    DateTime StartDate;
    TimeSpan duration;
    double nextTick;

    /// <summary>Called every second with the seconds left, as a number and as a text.</summary>
    Action<int, string>? TickAction;

    /// <summary>Called at the end, or when the event turns out not to have begun.</summary>
    Action? EndAction;

    /// <summary>Starts a countdown, or changes the times of the running one with that name.</summary>
    /// <param name="startDate">Milliseconds since 1970, as a text.</param>
    public static TickCounter Create(string name, string startDate, string EndDate)
    {
        if (map.GetValueOrDefault(name).Alive() is not { } counter)
        {
            counter = map[name] = new TickCounter { name = name };
            new SceneObject("TickCount_" + name).Add(counter).Owner.Survive();
        }
        long start = long.Parse(startDate);
        counter.StartDate = NoticeDatas.GetApplicationDate(start);
        counter.duration = TimeSpan.FromMilliseconds(long.Parse(EndDate) - start);
        counter.nextTick = 0;
        return counter;
    }

    /// <summary>Adds a callback that is called at once, and then every second.</summary>
    public static void AddTickAction(string name, Action<int, string> newAct)
    {
        if (map.GetValueOrDefault(name).Alive() is not { } counter) return;
        counter.TickAction += newAct;
        counter.Tick();
    }

    public static void AddEndAction(string name, Action newAct)
    {
        if (map.GetValueOrDefault(name).Alive() is { } counter) counter.EndAction += newAct;
    }

    public static void RemoveActions(string name, Action<int, string> tick, Action end)
    {
        if (map.GetValueOrDefault(name).Alive() is not { } counter) return;
        counter.TickAction -= tick;
        counter.EndAction -= end;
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
        if (elapsed >= TimeSpan.Zero && left >= TimeSpan.Zero)
        {
            TickAction?.Invoke((int)left.TotalSeconds, CommonTools.FormatTime((int)left.TotalSeconds));
            return;
        }
        Owner.Destroy();
        EndAction?.Invoke();
        if (left < TimeSpan.Zero) EndLogic?.Invoke();
    }
}

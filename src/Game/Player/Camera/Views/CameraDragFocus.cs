namespace Linxi.Game;

/// <summary>Flies the view from the hero's eye along a path, holds it there, and flies or cuts back. On game time.</summary>
public sealed class CameraDragFocus : ScriptedView
{
    public enum Method { Linear, FastFocus, EaseIn, EaseOut, EaseInOut, ExponentialOut }

    enum STATE { STATE_MOVE_TO, STATE_KEEP_FOCUS, STATE_MOVE_BACK }

    const float SlowShare = 0.1f, MinSlowLength = 4, FastFactor = 5;
    const float CornerSeconds = 0.12f;

    /// <summary>The base of ExponentialOut.</summary>
    public float dampLog = 2;

    readonly List<Task> tasks = [];
    CameraFlight? flight;
    (Vector3 Position, Quaternion Rotation) lead;
    Curve? fastFocusCurve;
    STATE state;
    float timeCount;

    record Task(ZombiePath? Path, float MoveToDuration, float FocusDuration, float BackDuration, bool IsSkipBack,
        bool IsSmoothStartEnd, Method Method, Action? EndAction);

    public static CameraDragFocus? INSTANCE { get => field.Alive(); private set; }

    protected override bool IsWanted => tasks.Count > 0;

    float LegSeconds => state == STATE.STATE_MOVE_BACK ? tasks[0].BackDuration : tasks[0].MoveToDuration;

    /// <summary>Queues a flight.</summary>
    /// <param name="endAction">Called once, when the hero has the view again.</param>
    public void StartTask(ZombiePath? path, float moveToDuration, float focusDuration, float backDuration, bool isSkipBack,
        bool isSmoothStartEnd, Method method, Action? endAction = null) =>
        tasks.Add(new(path, moveToDuration, focusDuration, backDuration, isSkipBack, isSmoothStartEnd, method, endAction));

    /// <summary>Cancels all flights with this end action, running or queued, without calling it.</summary>
    public void Cancel(Action endAction)
    {
        bool isFlying = isPlaying && tasks[0].EndAction == endAction;
        tasks.RemoveAll(task => task.EndAction == endAction);
        if (isFlying) Land();
    }

    /// <summary>The fraction of the path that is covered after a fraction of the time.</summary>
    public float Sample(float factor, Method method)
    {
        factor = Math.Clamp(factor, 0, 1);
        return method switch
        {
            Method.FastFocus => fastFocusCurve?.Evaluate(factor) ?? factor,
            Method.EaseIn => 1 - MathF.Sin((1 - factor) * MathF.PI / 2),
            Method.EaseOut => MathF.Sin(factor * MathF.PI / 2),
            Method.EaseInOut => factor - MathF.Sin(MathF.Tau * factor) / MathF.Tau,
            Method.ExponentialOut => factor == 1 ? 1 : 1 - MathF.Pow(dampLog, -10 * factor),
            _ => factor,
        };
    }

    /// <summary>
    /// An easing curve that covers all but the last tenth of a path at five times the speed of that tenth. Null if the path is
    /// too short to speed up.
    /// </summary>
    public static Curve? FastFocusCurve(float length)
    {
        float slow = Math.Max(SlowShare * length, MinSlowLength), fast = length - slow;
        if (fast <= 0) return null;
        float covered = fast / length, time = fast / FastFactor / (slow + fast / FastFactor);
        return new(new(0, 0, 0, covered / time), new(time, covered, covered / time, 3 * (1 - covered) / (1 - time)), new(1, 1));
    }

    protected override void Created()
    {
        base.Created();
        INSTANCE = this;
    }

    protected override void Begin()
    {
        var eye = GameCameraController.INSTANCE!.mainCameraTrans;
        ScreenEffect.INSTANCE?.PushEffect(CEffect.DumpicateNoEffect, EffectFade);
        MoveTo(eye.Position, eye.Rotation);
        flight = new(tasks[0].Path.Alive(), eye.Position, eye.Rotation, tasks[0].IsSmoothStartEnd);
        if (flight.length == 0)
        {
            Log.Warning("A flight needs a path with linked points");
            End();
            return;
        }
        fastFocusCurve = FastFocusCurve(flight.length);
        Enter(STATE.STATE_MOVE_TO);
        ShowRig();
    }

    protected override void Tick()
    {
        if (flight == null) return;
        timeCount += Time.Delta;
        if (state != STATE.STATE_KEEP_FOCUS) Fly(flight);
        else Follow(flight, float.PositiveInfinity);
        float seconds = state == STATE.STATE_KEEP_FOCUS ? tasks[0].FocusDuration : LegSeconds;
        if (timeCount < seconds) return;
        if (state == STATE.STATE_MOVE_TO) Enter(STATE.STATE_KEEP_FOCUS);
        else if (state == STATE.STATE_MOVE_BACK || tasks[0].IsSkipBack) End();
        else
        {
            flight.TurnBack();
            Enter(STATE.STATE_MOVE_BACK);
        }
    }

    protected override void Clear()
    {
        tasks.Clear();
        if (isPlaying) ScreenEffect.INSTANCE?.PopEffect(CEffect.DumpicateNoEffect, EffectFade);
    }

    void Enter(STATE next)
    {
        state = next;
        timeCount = 0;
    }

    void Fly(CameraFlight flight)
    {
        float left = LegSeconds - timeCount;
        flight.Fly(Sample(left > 0 ? timeCount / LegSeconds : 1, tasks[0].Method));
        if (flight.HasCut || LegSeconds <= 0) MoveTo(flight.position, flight.rotation);
        else Follow(flight, state == STATE.STATE_MOVE_BACK ? left : float.PositiveInfinity);
    }

    void MoveTo(Vector3 position, Quaternion rotation) => (Owner.Position, Owner.Rotation) = lead = (position, rotation);

    /// <summary>
    /// Smooths the corners of the path, but arrives when the time is up. The camera follows a point that itself follows the
    /// flight, so that it never starts or turns with a jerk.
    /// </summary>
    void Follow(CameraFlight flight, float secondsLeft)
    {
        float share = Math.Max(1 - MathF.Exp(-Time.Delta / CornerSeconds), Time.Delta / (Math.Max(secondsLeft, 0) + Time.Delta));
        lead = (Vector3.Lerp(lead.Position, flight.position, share), Quaternion.Slerp(lead.Rotation, flight.rotation, share));
        Owner.Position = Vector3.Lerp(Owner.Position, lead.Position, share);
        Owner.Rotation = Quaternion.Slerp(Owner.Rotation, lead.Rotation, share);
    }

    void End()
    {
        var ended = tasks[0].EndAction;
        tasks.RemoveAt(0);
        Land();
        ended?.Invoke();
    }

    void Land()
    {
        ScreenEffect.INSTANCE?.PopEffect(CEffect.DumpicateNoEffect, EffectFade);
        Return();
    }
}

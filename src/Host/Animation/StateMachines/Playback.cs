/*
 * Keeps the clock of one state and turns it into clip phases, curve values and events. Begin
 * resets everything; each Advance then refills the mix and moves the clock, and Pose, CurveValue
 * and CollectEvents read what it left. Synchronized clips share a clock in cycles, while free ones
 * derive their phase from the seconds.
 */
namespace Linxi.Host;

/// <summary>Playback of an animator's current state: its time and the weighted clips that it blends.</summary>
sealed class Playback
{
    readonly List<(ClipMotion Motion, float Weight)> mix = new(8);
    (double Seconds, double Cycles) current;
    (double Seconds, double Cycles) previous;
    /// <summary>
    /// Null from Begin until the first Advance, which is how the animator knows when to record the
    /// parameters' values at the state's start.
    /// </summary>
    ClipMotion? dominant;

    public AnimationState? State { get; private set; }
    public bool IsAtStart => dominant == null;

    /// <summary>The time in cycles of the dominant clip: 1.5 is the middle of its second loop.</summary>
    public float NormalizedTime => dominant == null ? 0 : (float)NormalizedTimeOf(dominant, current);

    public void Begin(AnimationState? state)
    {
        State = state;
        current = previous = default;
        dominant = null;
        mix.Clear();
    }

    public void Advance(float seconds, Parameters parameters)
    {
        mix.Clear();
        State!.Motion.CollectClips(1, parameters, mix);
        float cycleRate = 0, syncedWeight = 0, greatest = 0;
        foreach (var (motion, weight) in mix)
        {
            // On a tie the clip collected first stays dominant.
            if (weight > greatest)
            {
                dominant = motion;
                greatest = weight;
            }
            if (motion.Free) continue;
            cycleRate += weight * motion.CyclesPerSecond;
            syncedWeight += weight;
        }
        seconds *= State.Speed;
        previous = current;
        // Synchronized clips advance at their weighted mean rate: 1 cycle per second at weight
        // 0.75 and 2 at 0.25 give 1.25. If all clips are free, the cycles stand still.
        current = (current.Seconds + seconds, current.Cycles + (syncedWeight > 0 ? seconds * cycleRate / syncedWeight : 0));
    }

    public void Pose(Skeleton skeleton, bool mirrored)
    {
        foreach (var (motion, weight) in mix)
            skeleton.Blend(motion.Clip, PhaseOf(motion), weight, mirrored);
        skeleton.Apply();
    }

    public float CurveValue(string name)
    {
        float value = 0;
        // The weights add up to 1, so this is a mean: a curve at 0 with weight 0.25 beside a clip
        // without one gives 0.75.
        foreach (var (motion, weight) in mix)
            value += weight * (motion.Curves.GetValueOrDefault(name)?.Evaluate(PhaseOf(motion) * motion.Clip.Length) ?? 1);
        return value;
    }

    /// <summary>Adds the events of the dominant clip that the last advance has passed, in order.</summary>
    public void CollectEvents(List<ClipEvent> events)
    {
        if (dominant is not { Events.Length: > 0 }) return;
        double from = NormalizedTimeOf(dominant, previous), to = NormalizedTimeOf(dominant, current);
        // A state that doesn't loop has only cycle 0, so its events don't repeat while it holds
        // its end.
        for (int cycle = (int)from; cycle <= (State!.Loop ? (int)to : 0); cycle++)
        {
            foreach (var clipEvent in dominant.Events)
            {
                // An event at the very end still belongs to its cycle.
                double eventTime = cycle + Math.Min(clipEvent.At / dominant.Clip.Length, 0.9999);
                // Includes the start and excludes the end, so an event on the border of two
                // advances fires once. From 0.95 to 1.1, an event at 0 fires as 1.0.
                if (from <= eventTime && eventTime < to) events.Add(clipEvent);
            }
        }
    }

    static double NormalizedTimeOf(ClipMotion motion, (double Seconds, double Cycles) time) =>
        motion.Free ? time.Seconds * motion.CyclesPerSecond : time.Cycles;

    float PhaseOf(ClipMotion motion)
    {
        double time = NormalizedTimeOf(motion, current);
        // At 2.25 cycles a looping clip is at 0.25, while one that doesn't loop holds its last
        // frame at 1.
        return (float)(State!.Loop ? time % 1 : Math.Min(time, 1));
    }
}

namespace Linxi.Host;

/// <summary>The progress of the state that an animator is in, and the clips that it mixes there.</summary>
sealed class Playback
{
    readonly List<(ClipMotion Motion, float Weight)> mix = new(8);
    (double Seconds, double Passes) now;
    (double Seconds, double Passes) before;
    ClipMotion? heaviest;

    public MachineState? State { get; private set; }
    public bool IsAtStart => heaviest == null;

    /// <summary>How often the state has been played through: 0.5 is the middle of its first pass.</summary>
    public float Passes => heaviest == null ? 0 : (float)PassesOf(heaviest, now);

    public void Begin(MachineState? state)
    {
        (State, now, before, heaviest) = (state, default, default, null);
        mix.Clear();
    }

    public void Advance(float seconds, Parameters parameters)
    {
        mix.Clear();
        State!.Motion.Weigh(1, parameters, mix);
        float pace = 0, inStep = 0, most = 0;
        foreach (var (motion, weight) in mix)
        {
            if (weight > most) (heaviest, most) = (motion, weight);
            if (!motion.Free) (pace, inStep) = (pace + weight * motion.PassesPerSecond, inStep + weight);
        }
        seconds *= State.Speed;
        before = now;
        now = (now.Seconds + seconds, now.Passes + (inStep > 0 ? seconds * pace / inStep : 0));
    }

    public void Pose(Skeleton skeleton, bool mirrored)
    {
        foreach (var (motion, weight) in mix)
            skeleton.Mix(motion.Clip, ShareOf(motion), weight, mirrored);
        skeleton.Apply();
    }

    public float CurveValue(string name)
    {
        float value = 0;
        foreach (var (motion, weight) in mix)
            value += weight * (motion.Curves.GetValueOrDefault(name)?.Evaluate(ShareOf(motion) * motion.Clip.Length) ?? 1);
        return value;
    }

    /// <summary>Adds the events that the last advance passed in the clip with the greatest weight, in their order.</summary>
    public void CollectEvents(List<ClipEvent> events)
    {
        if (heaviest is not { Events.Length: > 0 }) return;
        double from = PassesOf(heaviest, before), to = PassesOf(heaviest, now);
        for (int pass = (int)from; pass <= (State!.Loop ? (int)to : 0); pass++)
        {
            foreach (var moment in heaviest.Events)
            {
                // An event at the very end still belongs to its pass.
                double at = pass + Math.Min(moment.At / heaviest.Clip.Length, 0.9999);
                if (from <= at && at < to) events.Add(moment);
            }
        }
    }

    static double PassesOf(ClipMotion motion, (double Seconds, double Passes) clock) =>
        motion.Free ? clock.Seconds * motion.PassesPerSecond : clock.Passes;

    float ShareOf(ClipMotion motion) => (float)(State!.Loop ? PassesOf(motion, now) % 1 : Math.Min(PassesOf(motion, now), 1));
}

namespace Linxi.Host;

/// <summary>
/// The room in which a level's sounds ring: everywhere, or in a box round its object. Of several round the listener the smallest
/// counts.
/// </summary>
public sealed class Reverb : Component
{
    static readonly List<Reverb> enabled = [];

    public Vector3 Size = new(float.PositiveInfinity);

    /// <summary>How loud the room answers, and how much of that is left of the highs.</summary>
    public float Gain = 0.3f, HighGain = 0.7f;

    /// <summary>Seconds until a sound has died away, and the share of that for its highs.</summary>
    public float Decay = 1.5f, HighDecay = 0.6f;

    /// <summary>Seconds until the nearest wall answers.</summary>
    public float Delay = 0.01f;

    /// <summary>From 0 for single echoes to 1 for a smooth tail.</summary>
    public float Diffusion = 1;

    /// <summary>How clearly a far wall repeats a sound, and after how many seconds.</summary>
    public float Echo, EchoTime = 0.25f;

    internal static Reverb? At(Vector3 point)
    {
        Reverb? smallest = null;
        foreach (var reverb in enabled)
            if (reverb.Surrounds(point) && (smallest == null || reverb.Size.Length() < smallest.Size.Length())) smallest = reverb;
        return smallest;
    }

    protected override void Enabled() => enabled.Add(this);

    protected override void Disabled() => enabled.Remove(this);

    bool Surrounds(Vector3 point)
    {
        var offset = 2 * (point - Owner.Position);
        return Math.Abs(offset.X) <= Size.X && Math.Abs(offset.Y) <= Size.Y && Math.Abs(offset.Z) <= Size.Z;
    }
}

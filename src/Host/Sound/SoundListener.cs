namespace Linxi.Host;

/// <summary>The ears of the scene. Of several, the one enabled last hears; without any, every sound is flat.</summary>
public sealed class SoundListener : Component
{
    static readonly List<SoundListener> enabled = [];

    protected override void Enabled() => enabled.Add(this);

    protected override void Disabled() => enabled.Remove(this);

    /// <summary>How a playing source arrives: its gain, and the way to it in the listener's own space.</summary>
    public static (float Gain, Vector3 Direction) Hear(SoundSource source)
    {
        float gain = Math.Clamp(source.Volume, 0, SoundSource.MaxVolume);
        float blend = Math.Clamp(source.Blend, 0, 1);
        if (blend == 0 || enabled.Count == 0 || source.Sounding?.Channels != 1) return (gain, Vector3.UnitZ);

        var ears = enabled[^1].Owner;
        var offset = Quaternion.Conjugate(ears.Rotation).Turn(source.Owner.Position - ears.Position);
        float distance = offset.Length();
        gain *= float.Lerp(1, Carry(distance, source.Near, source.Far), blend);
        if (distance < 0.001f) return (gain, Vector3.UnitZ);

        float focus = blend * (1 - Math.Clamp(source.Spread / 360, 0, 1));
        return (gain, Vector3.Lerp(Vector3.UnitZ, offset / distance, focus));
    }

    // Half as loud at twice the distance, and faded out over the last quarter of the range.
    static float Carry(float distance, float near, float far)
    {
        if (distance <= near) return 1;
        if (distance >= far) return 0;
        return near / distance * Math.Min(1, 4 * (far - distance) / (far - near));
    }
}

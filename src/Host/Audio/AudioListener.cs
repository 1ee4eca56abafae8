namespace Linxi.Host;

/// <summary>The audio listener. The one enabled last is active; without any, every sound is 2D.</summary>
public sealed class AudioListener : Component
{
    // The head stands between the ears and what is behind it.
    const float GainFromBehind = 0.85f;

    static readonly List<AudioListener> enabled = [];

    /// <summary>The room round the listener; null in the open.</summary>
    internal static Reverb? Room => enabled.Count == 0 ? null : Reverb.At(enabled[^1].Owner.Position);

    protected override void Enabled() => enabled.Add(this);

    protected override void Disabled() => enabled.Remove(this);

    /// <summary>
    /// The gain of a playing source, that of its answer from the room, and the direction to it in the listener's space.
    /// </summary>
    public static (float Gain, float RoomGain, Vector3 Direction) Spatialize(AudioSource source)
    {
        float gain = Math.Clamp(source.Volume, 0, AudioSource.MaxVolume);
        float blend = Math.Clamp(source.Blend, 0, 1);
        if (blend == 0 || enabled.Count == 0) return (gain, gain, Vector3.UnitZ);

        var listener = enabled[^1].Owner;
        var offset = Quaternion.Conjugate(listener.Rotation).Rotate(source.Owner.Position - listener.Position);
        float distance = offset.Length();
        float attenuation = Attenuation(distance, source.Near, source.Far);
        // A room carries a sound farther than the straight way does.
        float roomGain = gain * float.Lerp(1, MathF.Sqrt(attenuation), blend);
        gain *= float.Lerp(1, attenuation, blend);
        if (distance < 0.001f) return (gain, roomGain, Vector3.UnitZ);

        float focus = blend * (1 - Math.Clamp(source.Spread / 360, 0, 1));
        var direction = Vector3.Lerp(Vector3.UnitZ, offset / distance, focus);
        return (gain * float.Lerp(1, GainFromBehind, Math.Max(0, -direction.Z)), roomGain, direction);
    }

    // Inverse distance attenuation, faded out over the last quarter of the range.
    static float Attenuation(float distance, float near, float far)
    {
        if (distance <= near) return 1;
        if (distance >= far) return 0;
        return near / distance * Math.Min(1, 4 * (far - distance) / (far - near));
    }
}

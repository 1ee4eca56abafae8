namespace Linxi.Host;

/// <summary>How high a clip's samples reach, from 0 to 1, in each step of its time.</summary>
sealed class Envelope
{
    readonly float[] peaks;

    public Envelope(AudioClip clip, ReadOnlySpan<short> samples)
    {
        int stepLength = Math.Max(1, clip.Channels * clip.Rate / Time.StepsPerSecond);
        peaks = new float[samples.Length / stepLength + 1];
        for (int step = 0; step < peaks.Length; step++)
        {
            int highest = 0;
            foreach (short sample in samples[(step * stepLength)..Math.Min((step + 1) * stepLength, samples.Length)])
                highest = Math.Max(highest, Math.Abs((int)sample));
            peaks[step] = highest / -(float)short.MinValue;
        }
    }

    /// <summary>The peak of the steps that meet at this time.</summary>
    public float PeakAt(float time)
    {
        int next = (int)MathF.Round(time * Time.StepsPerSecond);
        return Math.Max(PeakOf(next - 1), PeakOf(next));
    }

    float PeakOf(int step) => step >= 0 && step < peaks.Length ? peaks[step] : 0;
}

namespace Linxi.Host;

/// <summary>One motion, as evenly spaced poses of the bones that it moves.</summary>
public sealed class AnimationClip
{
    readonly int[] bones;
    readonly BonePose[][] tracks;

    internal AnimationClip(ClipSet set, string name, float length, int[] bones, BonePose[][] tracks)
    {
        (Set, Name, Length) = (set, name, length);
        (this.bones, this.tracks) = (bones, tracks);
    }

    public string Name { get; }
    public float Length { get; }
    internal ClipSet Set { get; }

    /// <param name="places">For each bone of the set, its place in the pose; negative where the body lacks it.</param>
    internal void MixInto(BonePose[] pose, int[] places, float share, float weight, bool mirrored)
    {
        for (int i = 0; i < bones.Length; i++)
        {
            int place = places[mirrored ? Set.Twins[bones[i]] : bones[i]];
            if (place < 0)
                continue;
            var track = tracks[i];
            float frame = Math.Clamp(share, 0, 1) * (track.Length - 1);
            int before = Math.Min((int)frame, track.Length - 2);
            var sample = BonePose.Lerp(track[before], track[before + 1], frame - before);
            pose[place].Mix(mirrored ? sample.Mirrored : sample, weight);
        }
    }
}

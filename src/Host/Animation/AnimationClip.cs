namespace Linxi.Host;

/// <summary>One motion, as evenly spaced poses of the bones that it moves.</summary>
public sealed class AnimationClip
{
    readonly (int Bone, BonePose[] Poses)[] tracks;

    internal AnimationClip(ClipSet set, string name, float length, (int Bone, BonePose[] Poses)[] tracks)
    {
        (Set, Name, Length) = (set, name, length);
        this.tracks = tracks;
    }

    public string Name { get; }
    public float Length { get; }
    internal ClipSet Set { get; }

    /// <param name="places">For each bone of the set, its place in the pose; negative where the body lacks it.</param>
    internal void MixInto(BonePose[] pose, int[] places, float share, float weight, bool mirrored)
    {
        foreach (var (bone, track) in tracks)
        {
            int place = places[mirrored ? Set.Twins[bone] : bone];
            if (place < 0) continue;
            float frame = Math.Clamp(share, 0, 1) * (track.Length - 1);
            int before = Math.Min((int)frame, track.Length - 2);
            var sample = BonePose.Lerp(track[before], track[before + 1], frame - before);
            pose[place].Mix(mirrored ? sample.Mirrored : sample, weight);
        }
    }
}

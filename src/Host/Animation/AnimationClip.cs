namespace Linxi.Host;

/// <summary>An animation: one track of evenly spaced key frames for each bone that it moves.</summary>
public sealed class AnimationClip
{
    readonly (int Bone, BonePose[] Poses)[] tracks;

    internal AnimationClip(ClipSet set, string name, float length, (int Bone, BonePose[] Poses)[] tracks)
    {
        Set = set;
        Name = name;
        Length = length;
        this.tracks = tracks;
    }

    public string Name { get; }
    public float Length { get; }
    internal ClipSet Set { get; }

    /// <param name="boneMap">The index in the pose of each bone of the set; negative where the skeleton lacks it.</param>
    internal void BlendInto(BonePose[] pose, int[] boneMap, float phase, float weight, bool mirrored)
    {
        foreach (var (bone, track) in tracks)
        {
            int target = boneMap[mirrored ? Set.MirroredBones[bone] : bone];
            if (target < 0) continue;
            float frame = Math.Clamp(phase, 0, 1) * (track.Length - 1);
            int key = Math.Min((int)frame, track.Length - 2);
            var sample = BonePose.Lerp(track[key], track[key + 1], frame - key);
            pose[target].Blend(mirrored ? sample.Mirrored : sample, weight);
        }
    }
}

namespace Linxi.Host;

/// <summary>The bones below a model: blends clips into a pose, cross-fades to it and writes it to the scene objects.</summary>
sealed class Skeleton
{
    readonly List<(SceneObject Object, RestPose RestPose)> bones = [];
    readonly Dictionary<ClipSet, int[]> boneMaps = [];
    readonly bool[] animated;
    readonly BonePose[] blended;
    readonly BonePose[] current;
    readonly BonePose[] fadeStart;
    float fadeLength;
    float fadeTime;

    /// <summary>Takes the current pose of the objects as the rest pose.</summary>
    public Skeleton(SceneObject owner)
    {
        Collect(owner.GetBelow<Model>()?.Owner ?? owner, null);
        animated = new bool[bones.Count];
        blended = [.. bones.Select(_ => BonePose.Rest)];
        current = [.. blended];
        fadeStart = [.. blended];
    }

    /// <summary>The weight of the new motion in the running cross-fade; 1 when there is none.</summary>
    public float FadeWeight => fadeTime < fadeLength ? fadeTime / fadeLength : 1;

    public void BeginFade(float seconds)
    {
        current.CopyTo(fadeStart, 0);
        fadeTime = 0;
        fadeLength = seconds;
    }

    public void AdvanceFade(float seconds) => fadeTime += seconds;

    public void Blend(AnimationClip clip, float phase, float weight, bool mirrored = false) =>
        clip.BlendInto(blended, BoneMapOf(clip.Set), phase, weight, mirrored);

    /// <summary>Applies the blended pose to the bones and begins a new blend.</summary>
    public void Apply()
    {
        float fade = Geometry.SmoothStep(FadeWeight);
        for (int i = 0; i < animated.Length; i++)
        {
            if (!animated[i]) continue;
            var pose = blended[i] with { Rotation = Quaternion.Normalize(blended[i].Rotation) };
            if (fade < 1) pose = BonePose.Lerp(fadeStart[i], pose, fade);
            var (bone, rest) = bones[i];
            bone.LocalRotation = rest.LocalRotation(pose);
            if (pose.Translation != current[i].Translation) bone.LocalPosition = rest.LocalPosition(pose);
            if (pose.ScaleOffset != current[i].ScaleOffset) bone.LocalScale = rest.LocalScale(pose);
            current[i] = pose;
            blended[i] = BonePose.Rest;
        }
    }

    int[] BoneMapOf(ClipSet set) => boneMaps.TryGetValue(set, out var known) ? known : boneMaps[set] = Bind(set);

    int[] Bind(ClipSet set)
    {
        int[] boneMap = [.. set.Bones.Select(name => bones.FindIndex(bone => bone.Object.Name == name))];
        for (int i = 0; i < boneMap.Length; i++)
            if (boneMap[i] >= 0 && (set.IsAnimated(i) || set.IsAnimated(set.MirroredBones[i]))) animated[boneMap[i]] = true;
        return boneMap;
    }

    void Collect(SceneObject parent, RestPose? parentRest)
    {
        foreach (var child in parent.Children)
        {
            var rest = new RestPose(parentRest, child.LocalPosition, child.LocalRotation, child.LocalScale);
            bones.Add((child, rest));
            Collect(child, rest);
        }
    }
}

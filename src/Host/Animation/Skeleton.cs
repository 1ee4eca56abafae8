namespace Linxi.Host;

/// <summary>The objects of a model as bones: clips are mixed into a pose, faded in and written to them.</summary>
sealed class Skeleton
{
    readonly List<(SceneObject Object, RestPose Resting)> bones = [];
    readonly Dictionary<ClipSet, int[]> places = [];
    readonly bool[] driven;
    readonly BonePose[] mixed;
    readonly BonePose[] shown;
    readonly BonePose[] fadeStart;
    float fadeLength;
    float fadeTime;

    /// <summary>Takes the pose that the objects have now as their rest pose.</summary>
    public Skeleton(SceneObject owner)
    {
        Collect(owner.GetBelow<Model>()?.Owner ?? owner, null);
        driven = new bool[bones.Count];
        mixed = [.. bones.Select(_ => BonePose.Rest)];
        shown = [.. mixed];
        fadeStart = [.. mixed];
    }

    /// <summary>How much of what is shown belongs to the new motion, from 0 to 1.</summary>
    public float Faded => fadeTime < fadeLength ? fadeTime / fadeLength : 1;

    public void BeginFade(float seconds)
    {
        shown.CopyTo(fadeStart, 0);
        (fadeTime, fadeLength) = (0, seconds);
    }

    public void AdvanceFade(float seconds) => fadeTime += seconds;

    public void Mix(AnimationClip clip, float share, float weight, bool mirrored = false) =>
        clip.MixInto(mixed, PlacesOf(clip.Set), share, weight, mirrored);

    /// <summary>Moves the bones to what has been mixed, and begins a new mix.</summary>
    public void Apply()
    {
        float fade = Faded * Faded * (3 - 2 * Faded);
        for (int i = 0; i < driven.Length; i++)
        {
            if (!driven[i]) continue;
            var pose = mixed[i] with { Turn = Quaternion.Normalize(mixed[i].Turn) };
            if (fade < 1) pose = BonePose.Lerp(fadeStart[i], pose, fade);
            var (bone, rest) = bones[i];
            bone.LocalRotation = rest.LocalRotation(pose);
            if (pose.Shift != shown[i].Shift) bone.LocalPosition = rest.LocalPosition(pose);
            if (pose.Growth != shown[i].Growth) bone.LocalScale = rest.LocalScale(pose);
            (shown[i], mixed[i]) = (pose, BonePose.Rest);
        }
    }

    int[] PlacesOf(ClipSet set) => places.TryGetValue(set, out var known) ? known : places[set] = Bind(set);

    int[] Bind(ClipSet set)
    {
        int[] found = [.. set.Bones.Select(name => bones.FindIndex(bone => bone.Object.Name == name))];
        for (int i = 0; i < found.Length; i++)
            if (found[i] >= 0 && (set.Moves(i) || set.Moves(set.Twins[i]))) driven[found[i]] = true;
        return found;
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

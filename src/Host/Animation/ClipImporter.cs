/*
 * Turns each animation of a glTF file into tracks of evenly spaced poses and gathers them in a
 * ClipSet. Import works out the rest pose of every node, then groups an animation's channels by
 * node and has Sample evaluate them against that rest pose. Sample passes its keys to
 * WithoutInbetweens, which may halve them. The logical index of a node identifies it throughout:
 * in the bone names, the rest poses and the tracks.
 */
using Source = SharpGLTF.Schema2;

namespace Linxi.Host;

/// <summary>Resamples the animations of a glTF file at a fixed rate and drops tracks that never leave the rest pose.</summary>
static class ClipImporter
{
    const int SampleRate = 60;
    const float Tolerance = 1e-4f, InbetweenTolerance = 2e-3f, MaxLength = 600;

    public static ClipSet Import(Source.ModelRoot file)
    {
        // An unnamed node still takes its place in the list, or the names after it would no longer
        // match the logical indices.
        var set = new ClipSet([.. file.LogicalNodes.Select(node => node.Name ?? "")]);
        RestPose[] restPoses = [.. file.LogicalNodes.Select(RestOf)];
        foreach (var animation in file.LogicalAnimations)
        {
            float length = animation.Duration;
            // The negated range refuses a NaN duration too. The limit also bounds a track to 2 *
            // 18000 + 1 = 36001 keys.
            if (length is not (>= 0 and <= MaxLength)) throw new FormatException($"a clip of at most {MaxLength} s");
            var tracks = animation.Channels
                .Where(channel => channel.TargetNode != null)
                .GroupBy(channel => channel.TargetNode.LogicalIndex)
                .Select(node => (Bone: node.Key, Poses: Sample([.. node], restPoses[node.Key], length)))
                .Where(track => !track.Poses.All(IsAtRest))
                .ToArray();
            set.Add(animation.Name ?? "", length, tracks);
        }
        return set;
    }

    static RestPose RestOf(Source.Node node)
    {
        var local = node.LocalTransform.GetDecomposed();
        var parent = node.VisualParent is { } parentNode ? RestOf(parentNode) : null;
        return new RestPose(parent, Gltf.Position(local.Translation), Gltf.Rotation(local.Rotation), local.Scale);
    }

    static BonePose[] Sample(Source.AnimationChannel[] channels, RestPose rest, float length)
    {
        var local = channels[0].TargetNode.LocalTransform.GetDecomposed();
        var position = Keys(Source.PropertyPath.translation)?.GetTranslationSampler().CreateCurveSampler(isolateMemory: true);
        var rotation = Keys(Source.PropertyPath.rotation)?.GetRotationSampler().CreateCurveSampler(isolateMemory: true);
        var scale = Keys(Source.PropertyPath.scale)?.GetScaleSampler().CreateCurveSampler(isolateMemory: true);

        // The count is odd and at least 3; 1 s gives 2 * 30 + 1 = 61. WithoutInbetweens needs a
        // neighbour on both sides of every odd key, and AnimationClip.BlendInto needs two keys
        // even after halving.
        var poses = new BonePose[2 * Math.Max(1, (int)MathF.Round(length * SampleRate / 2)) + 1];
        // Starting from the identity also settles the sign of the first key, which matters to
        // IsAtRest and BonePose.Blend, as both subtract the identity.
        var previous = Quaternion.Identity;
        for (int i = 0; i < poses.Length; i++)
        {
            float time = length * i / (poses.Length - 1);
            var pose = rest.ToBonePose(
                Gltf.Position(position?.GetPoint(time) ?? local.Translation),
                Gltf.Rotation(rotation?.GetPoint(time) ?? local.Rotation),
                scale?.GetPoint(time) ?? local.Scale);
            // q and -q are the same rotation; blending needs the one nearer to the previous key.
            previous = Quaternion.Dot(previous, pose.Rotation) < 0 ? -pose.Rotation : pose.Rotation;
            poses[i] = new BonePose(previous, WithoutNoise(pose.Translation), WithoutNoise(pose.ScaleOffset));
            // One NaN or infinite component makes the whole sum non-finite, so a single test
            // covers them all.
            if (!float.IsFinite(previous.LengthSquared() + pose.Translation.LengthSquared() + pose.ScaleOffset.LengthSquared()))
                throw new FormatException("finite keys");
        }
        return WithoutInbetweens(poses);

        Source.AnimationChannel? Keys(Source.PropertyPath path) =>
            channels.FirstOrDefault(channel => channel.TargetNodePath == path);
    }

    /// <summary>Most clips are authored at half the sample rate, so that every other key is implied by its neighbours.</summary>
    static BonePose[] WithoutInbetweens(BonePose[] poses)
    {
        for (int i = 1; i < poses.Length; i += 2)
        {
            var implied = BonePose.Lerp(poses[i - 1], poses[i + 1], 0.5f);
            var (turn, move, scale) = (Quaternion.Normalize(implied.Rotation) - poses[i].Rotation,
                implied.Translation - poses[i].Translation, implied.ScaleOffset - poses[i].ScaleOffset);
            // A single key that strays from the midpoint of its neighbours keeps the whole track
            // at the full rate.
            if (turn.Length() + move.Length() + scale.Length() > InbetweenTolerance) return poses;
        }
        // With an odd count both end keys survive, 61 becoming 31, so the phases 0 to 1 still span
        // the clip.
        return [.. poses.Where((_, i) => i % 2 == 0)];
    }

    /// <summary>
    /// Small offsets become exactly zero, which lets IsAtRest compare with ==.
    /// </summary>
    static Vector3 WithoutNoise(Vector3 value) => value.Length() < Tolerance ? Vector3.Zero : value;

    static bool IsAtRest(BonePose pose) =>
        (pose.Rotation - Quaternion.Identity).Length() < Tolerance
        && pose.Translation == Vector3.Zero
        && pose.ScaleOffset == Vector3.Zero;
}

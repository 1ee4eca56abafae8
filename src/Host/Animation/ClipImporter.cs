using Source = SharpGLTF.Schema2;

namespace Linxi.Host;

/// <summary>Samples the animations of a glTF file into poses, and drops the bones that never leave their rest.</summary>
static class ClipImporter
{
    const int PosesPerSecond = 60;
    const float Unnoticed = 1e-4f;

    public static ClipSet Import(Source.ModelRoot file)
    {
        var set = new ClipSet([.. file.LogicalNodes.Select(node => node.Name ?? "")]);
        RestPose[] rests = [.. file.LogicalNodes.Select(RestOf)];
        foreach (var animation in file.LogicalAnimations)
        {
            float length = animation.Duration;
            var tracks = animation.Channels
                .Where(channel => channel.TargetNode != null)
                .GroupBy(channel => channel.TargetNode.LogicalIndex)
                .Select(node => (Bone: node.Key, Poses: Sample([.. node], rests[node.Key], length)))
                .Where(track => !track.Poses.All(IsAtRest))
                .ToArray();
            set.Add(animation.Name ?? "", length, tracks);
        }
        return set;
    }

    static RestPose RestOf(Source.Node node)
    {
        var local = node.LocalTransform.GetDecomposed();
        var parent = node.VisualParent is { } above ? RestOf(above) : null;
        return new RestPose(parent, Gltf.Position(local.Translation), Gltf.Rotation(local.Rotation), local.Scale);
    }

    static BonePose[] Sample(Source.AnimationChannel[] channels, RestPose rest, float length)
    {
        var local = channels[0].TargetNode.LocalTransform.GetDecomposed();
        var position = Keys(Source.PropertyPath.translation)?.GetTranslationSampler().CreateCurveSampler(isolateMemory: true);
        var rotation = Keys(Source.PropertyPath.rotation)?.GetRotationSampler().CreateCurveSampler(isolateMemory: true);
        var scale = Keys(Source.PropertyPath.scale)?.GetScaleSampler().CreateCurveSampler(isolateMemory: true);

        var poses = new BonePose[Math.Max(2, (int)MathF.Round(length * PosesPerSecond) + 1)];
        var before = Quaternion.Identity;
        for (int i = 0; i < poses.Length; i++)
        {
            float time = length * i / (poses.Length - 1);
            var pose = rest.Measure(
                Gltf.Position(position?.GetPoint(time) ?? local.Translation),
                Gltf.Rotation(rotation?.GetPoint(time) ?? local.Rotation),
                scale?.GetPoint(time) ?? local.Scale);
            // Every turn has two quaternions; mixing needs the one on the side of the rest pose.
            before = Quaternion.Dot(before, pose.Turn) < 0 ? -pose.Turn : pose.Turn;
            poses[i] = new BonePose(before, WithoutNoise(pose.Shift), WithoutNoise(pose.Growth));
        }
        return poses;

        Source.AnimationChannel? Keys(Source.PropertyPath path) =>
            channels.FirstOrDefault(channel => channel.TargetNodePath == path);
    }

    static Vector3 WithoutNoise(Vector3 value) => value.Length() < Unnoticed ? Vector3.Zero : value;

    static bool IsAtRest(BonePose pose) =>
        (pose.Turn - Quaternion.Identity).Length() < Unnoticed && pose.Shift == Vector3.Zero && pose.Growth == Vector3.Zero;
}

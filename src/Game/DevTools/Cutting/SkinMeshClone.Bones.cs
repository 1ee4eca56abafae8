namespace Linxi.Game;

public sealed partial class SkinMeshClone
{
    /// <summary>
    /// Copies the bone with a tag and those below it, or all if none has the tag. The entries of other bones are null.
    /// </summary>
    public static SceneObject?[] CloneBones(List<SceneObject> bones, string tag)
    {
        var copies = new SceneObject?[bones.Count];
        if ((GetBreakBone(bones, tag) ?? FindParent(bones)) is { } start) CloneProcess(start, null);
        return copies;

        void CloneProcess(SceneObject bone, SceneObject? parent)
        {
            int index = bones.IndexOf(bone);
            if (index < 0) return;
            var copy = copies[index] = CloneObject(bone);
            copy.SetParent(parent, keepWorldPose: true);
            foreach (var child in bone.Children)
                CloneProcess(child, copy);
        }
    }

    public static SceneObject? GetBreakBone(IEnumerable<SceneObject?> bones, string tag) =>
        bones.FirstOrDefault(bone => bone?.Tag == tag);

    /// <summary>The first bone that isn't below another one.</summary>
    public static SceneObject? FindParent(IReadOnlyList<SceneObject?> bones)
    {
        var top = bones.FirstOrDefault(bone =>
            bone != null && !bones.Any(other => other != null && bone.Parent?.IsAtOrBelow(other) == true));
        if (top == null) Log.Error("Failed root");
        return top;
    }

    /// <summary>
    /// The longest bone from the top of the skeleton to where it branches. Its length is that from its parent to its child.
    /// </summary>
    public static SceneObject? FindLongestBone(SkinnedRenderer render)
    {
        SceneObject? longest = null, top = FindParent(render.Bones);
        float greatest = -1;
        for (var bone = top; bone is { Children.Count: < 2 }; bone = bone.Children.FirstOrDefault())
        {
            float length = 0;
            if (bone.Children.Count > 0) length += Vector3.Distance(bone.Position, bone.Children[0].Position);
            if (bone != top) length += Vector3.Distance(bone.Position, bone.Parent!.Position);
            if (length > greatest) (longest, greatest) = (bone, length);
        }
        return longest;
    }

    /// <summary>Connects the joint of each bone to the body of its parent.</summary>
    /// <returns>The first joint, or null.</returns>
    public static CharacterJoint? BuildPartRagDoll(SkinnedRenderer render)
    {
        var joints = FindParent(render.Bones)?.GetAllBelow<CharacterJoint>() ?? [];
        foreach (var joint in joints)
            joint.ConnectedBody = joint.Owner.Parent?.Get<RigidBody>();
        return joints.FirstOrDefault();
    }

    /// <summary>Copies a bone with its body, colliders and joint. The bone at which a part is cut off has no joint.</summary>
    static SceneObject CloneObject(SceneObject source)
    {
        var copy = new SceneObject(source.Name)
        {
            Tag = source.Tag,
            Layer = source.Layer,
            Position = source.Position,
            Rotation = source.Rotation,
            LocalScale = source.LocalScale,
        };
        if (source.Get<CapsuleCollider>() is { } capsule)
        {
            copy.Add(new CapsuleCollider
            {
                Center = capsule.Center,
                Radius = capsule.Radius,
                Height = capsule.Height,
                Axis = capsule.Axis,
            });
        }
        if (source.Get<SphereCollider>() is { } sphere)
            copy.Add(new SphereCollider { Center = sphere.Center, Radius = sphere.Radius });
        if (source.Get<RigidBody>() is { } body)
        {
            copy.Add(new RigidBody
            {
                Mass = body.Mass,
                Drag = body.Drag,
                AngularDrag = body.AngularDrag,
                Kinematic = body.Kinematic,
            });
        }
        if (source.Tag != BreakTag && source.Get<CharacterJoint>() is { } joint)
        {
            copy.Add(new CharacterJoint
            {
                Anchor = joint.Anchor,
                Axis = joint.Axis,
                SwingAxis = joint.SwingAxis,
                LowTwistLimit = joint.LowTwistLimit,
                HighTwistLimit = joint.HighTwistLimit,
                Swing1Limit = joint.Swing1Limit,
                Swing2Limit = joint.Swing2Limit,
            });
        }
        return copy;
    }
}

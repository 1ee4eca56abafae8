namespace Linxi.Game;

/// <summary>One shot of <see cref="CameraFocus"/>. It runs on real time, and waits in a pause.</summary>
sealed class CameraFocusTask
{
    const float MinDistance = 3, Flesh = 0.3f;
    static readonly Vector3 PersonSize = new(1.4f, 3.4f, 1.4f);

    public required SceneObject target { get; init; }
    public required CameraFocusStyle focusStyle { get; init; }

    /// <summary>The caption of the shot.</summary>
    public string tag { get; init; } = "";

    public CEffect effectType { get; init; }

    /// <summary>The point that the camera looks at, in the target's space; 0 looks at its upper half.</summary>
    public Vector3 focusCenter { get; init; }

    /// <summary>
    /// The start and end of the move: positions, fractions of the target's size or angles, depending on the style.
    /// </summary>
    public required (Vector3 From, Vector3 To) Move { get; init; }

    public float duration { get; init; } = 5;

    /// <summary>The seconds of the black-out before the shot.</summary>
    public float showTime { get; init; } = 1;

    public bool isPauseForEvent { get; init; }
    public bool isClickContinue { get; set; }

    /// <summary>Called once, at the end of the move.</summary>
    public Action? notifyAction { get; set; }

    Vector3 from, to, objectSize, upperHalf;
    float time;

    public bool IsOver => target.IsDestroyed || time >= duration && (!isPauseForEvent || isClickContinue);

    bool IsSwing => focusStyle is CameraFocusStyle.ROTATE or CameraFocusStyle.CUSTOM_ROTATION_VALUE;

    /// <param name="root">
    /// The parent of the swing and the camera, which is placed upright at the target and faces the same way.
    /// </param>
    public void Begin(SceneObject root, SceneObject swing, SceneObject eye)
    {
        if (target.IsDestroyed) return;
        root.Position = target.Position;
        root.Rotation = target.Forward.Flat == Vector3.Zero ? Quaternion.Identity : Quaternion.LookRotation(target.Forward.Flat);
        var bounds = BoundsOf(target);
        objectSize = bounds.Size;
        var center = root.ToLocal(bounds.Center);
        upperHalf = center + new Vector3(0, objectSize.Y, objectSize.Z) / 4;
        bool isPercent = focusStyle is CameraFocusStyle.LINEAR or CameraFocusStyle.CUSTOM_POSITION_PERCENT;
        (from, to) = isPercent ? (GetPosition(root, center, Move.From), GetPosition(root, center, Move.To)) : Move;
        swing.LocalRotation = Quaternion.Identity;
        if (IsSwing) eye.LocalPosition = RoomToSwing(root, center, new(0, objectSize.Y, objectSize.X + objectSize.Y));
        Update(root, swing, eye);
    }

    public void Update(SceneObject root, SceneObject swing, SceneObject eye)
    {
        if (target.IsDestroyed) return;
        float eased = Geometry.SmoothStep(duration > 0 ? Math.Min(time / duration, 1) : 1);
        if (IsSwing) swing.LocalRotation = AbsTween.SLerp(from, to, eased);
        else eye.LocalPosition = Vector3.Lerp(from, to, eased);
        root.Position = target.Position;
        eye.LookAt(focusCenter == Vector3.Zero ? root.ToWorld(upperHalf) : target.ToWorld(focusCenter));
        if (time >= duration)
        {
            notifyAction?.Invoke();
            notifyAction = null;
        }
        time += Time.UnpausedDelta;
    }

    static Bounds BoundsOf(SceneObject target)
    {
        var bodies = target.GetAllBelow<ModelRenderer>().FindAll(body => body.IsRunning);
        // The bounds of a skinned body leave room for all its clips, so its bones give the current size. The first renderer is
        // the body itself.
        var bones = bodies.OfType<SkinnedRenderer>().FirstOrDefault()?.Bones;
        return bones != null ? bones.Aggregate(Bounds.Empty, (all, bone) => all.With(bone.Position)).Grown(Flesh)
            : bodies.Count > 0 ? bodies.Aggregate(Bounds.Empty, (all, body) => all.With(body.Bounds))
            : Bounds.Around(target.Position + PersonSize / 2 * Vector3.UnitY, PersonSize);
    }

    /// <summary>The camera's place, or one nearer to the middle if the whole swing wouldn't fit between the walls.</summary>
    Vector3 RoomToSwing(SceneObject root, Vector3 center, Vector3 place)
    {
        const int Samples = 9;
        float room = 1;
        for (int i = 0; i < Samples; i++)
        {
            var swung = AbsTween.SLerp(from, to, i / (Samples - 1f)).Rotate(place);
            room = Math.Min(room, FreePart(root, center, swung));
        }
        return Vector3.Lerp(center * Vector3.UnitY, place, room);
    }

    /// <summary>A place before the target, as far as no wall is in the way.</summary>
    Vector3 GetPosition(SceneObject root, Vector3 center, Vector3 percent)
    {
        var place = center + new Vector3(
            objectSize.X * (percent.X - 0.5f),
            objectSize.Y * (percent.Y - 0.5f),
            Math.Max(objectSize.Z / 2 + MinDistance, objectSize.Y * percent.Z));
        return Vector3.Lerp(center, place, FreePart(root, center, place));
    }

    static float FreePart(SceneObject root, Vector3 center, Vector3 place)
    {
        var (origin, line) = (root.ToWorld(center), root.ToWorld(place) - root.ToWorld(center));
        return Physics.Raycast(origin, line.Normalized, line.Length(), LayerMask.Of("Scene"))?.Distance / line.Length() ?? 1;
    }
}

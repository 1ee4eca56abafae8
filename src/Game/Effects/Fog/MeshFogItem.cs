/*
 * Moves, sizes and tints one reusable particle body. MeshFogControl calls Start on an item that
 * isn't flying, and Update in each of its steps; once the lifetime has passed, Update parks the
 * item, which frees it for the next Start. Place, direction and spin rate are drawn at Start,
 * while size, tint and speed are worked out again from the particle's age. Tints go to the shared
 * baker, the rest into the body's transform.
 */
namespace Linxi.Game;

/// <summary>
/// A particle of a <see cref="MeshFogControl"/>. While it isn't flying it is parked far above, too small to be seen.
/// </summary>
sealed class MeshFogItem
{
    // The halves of a curved line take turns.
    static bool isSecondHalf;

    readonly MeshFogControl emitter;
    readonly GroupMeshBaker baker;
    readonly Vector4[] ownColors, colors;
    Vector3 speedDir;
    float currentTime, rotateSpeed, randomStartSize;

    public MeshFogItem(MeshFogControl emitter, GroupMeshBaker baker, SceneObject body)
    {
        (this.emitter, this.baker, Body) = (emitter, baker, body);
        // The particles of an emitter share one mesh, so each tints into an array of its own,
        // starting from these unchanged colours every time.
        ownColors = body.Require<MeshRenderer>().Mesh!.Colors;
        colors = new Vector4[ownColors.Length];
        Park();
    }

    public SceneObject Body { get; }
    public bool IsFlying { get; private set; }

    static Rng Chance => Rng.Cosmetic;

    public void Start(LineBlocks? blocks)
    {
        IsFlying = true;
        currentTime = 0;
        rotateSpeed = Chance.Range(emitter.rotationMinSpeed, emitter.rotationMaxSpeed);
        randomStartSize = Chance.Range(emitter.randomSize0, emitter.randomSize1);
        var place = Place(blocks);
        // The place is in the emitter's space; a particle simulated in the world hangs under
        // another node and needs it converted.
        Body.LocalPosition = emitter.simulateInWorld ? emitter.Owner.ToWorld(place) : place;
        speedDir = Direction();
        Body.LocalRotation = Quaternion.LookRotation(speedDir);
        if (emitter.isDirectionAxisStartRotate) Roll(Chance.Range(0, 360f));
        // Sets size and tint for age 0 in the same step; zero seconds neither move nor age the
        // particle.
        Update(0);
    }

    public void Update(float seconds)
    {
        if (!IsFlying) return;
        // Age grows at the end of Update, so t stays within 0 to 1: with a lifetime of 1 and steps
        // of 0.4 it reads 0, 0.4 and 0.8, and at 1.2 the particle is parked.
        if (currentTime > emitter.liftTime)
        {
            Park();
            return;
        }
        float t = currentTime / emitter.liftTime;
        Body.LocalScale = Size(t);
        if (emitter.gradient is { } gradient)
        {
            var tint = gradient.Evaluate(t).Vector;
            for (int i = 0; i < colors.Length; i++)
                colors[i] = tint * ownColors[i];
            baker.ChangeMeshColor(Body, colors);
        }
        if (emitter.isDirectionAxisStartRotate) Roll(rotateSpeed * seconds);
        Body.LocalPosition += speedDir * (emitter.startSpeed * At(emitter.speedCurve, t) * seconds);
        currentTime += seconds;
    }

    public void Park()
    {
        IsFlying = false;
        Body.LocalPosition = new(0, 10_000, 0);
        Body.LocalScale = new(0.0001f);
    }

    static float At(Curve? curve, float t) => curve?.Evaluate(t) ?? 1;

    void Roll(float degrees) =>
        Body.LocalRotation *= Quaternion.CreateFromAxisAngle(Vector3.UnitZ, degrees * Geometry.ToRadians);

    Vector3 Size(float t) => emitter.sizeType switch
    {
        CValueType.Curve =>
            emitter.sizeV3 * new Vector3(At(emitter.sizeXCurve, t), At(emitter.sizeYCurve, t), At(emitter.sizeZCurve, t)),
        CValueType.RandomBetweenTwoValue => new(randomStartSize),
        _ => new(emitter.constantSize * At(emitter.sizeCurve, t)),
    };

    Vector3 Place(LineBlocks? blocks) => emitter.shap switch
    {
        MeshEmiterFogShape.Line => Vector3.Lerp(emitter.linePosition1, emitter.linePosition2, AlongLine(blocks)),
        MeshEmiterFogShape.Box => emitter.rectCenter + Chance.InsideBox(new(
            emitter.rectLeft.X - emitter.rectCenter.X, emitter.rectTop.Y - emitter.rectCenter.Y,
            emitter.rectFront.Z - emitter.rectCenter.Z)),
        MeshEmiterFogShape.MultiPoint => emitter.points[Chance.Range(0, emitter.points.Length)],
        _ => emitter.pointPosition,
    };

    float AlongLine(LineBlocks? blocks)
    {
        // A curve takes precedence over the blocks. The flag is static, so all emitters share the
        // turns; the very first draw falls between 0.5 and 1.
        if (emitter.lineCurve is not { } curve) return blocks?.Take() ?? Chance.Value;
        isSecondHalf = !isSecondHalf;
        return curve.Evaluate(Chance.Range(0, 0.5f) + (isSecondHalf ? 0.5f : 0));
    }

    Vector3 Direction()
    {
        if (emitter.emiterDirection == EmiterDirection.Sphere)
            return Quaternion.FromEuler(Chance.Range(0, 360f), Chance.Range(0, 360f), 0).Rotate(Vector3.UnitZ);
        var (across, forward) = MathF.SinCos(Chance.Range(0, MathF.Tau));
        var direction = emitter.emiterDirection == EmiterDirection.Circle ? new(across, 0, forward) : emitter.emitDirConstantDir;
        if (emitter.simulateInWorld) direction = emitter.Owner.Rotation.Rotate(direction);
        // A zero vector has no direction to normalize, so it becomes forward. Unit length lets
        // startSpeed alone set the pace.
        return direction == Vector3.Zero ? Vector3.UnitZ : Vector3.Normalize(direction);
    }
}

namespace Linxi.Game;

public enum CValueType { Constant, RandomBetweenTwoValue, Curve }

public enum MeshEmiterFogShape { Point, Line, Box, MultiPoint }

public enum EmiterDirection { Sphere, Circle, ContantDir }

/// <summary>An emitter of dust, smoke and streaks. All its particles are one mesh, drawn at once.</summary>
public sealed class MeshFogControl : Component, IPreloadsGraphics, IValidatable
{
    public Material mat;
    public Mesh mesh = Shapes.Quad();

    /// <summary>Particles stay where they were emitted, instead of moving with the emitter.</summary>
    public bool simulateInWorld;
    public bool isIgnoreTimeScale;

    public bool isStartRun = true;
    public float emitRate = 10;

    /// <summary>Seconds of a particle's life.</summary>
    public float liftTime = 1;
    public int maxNum = 30;

    /// <summary>Keeps as many particles as there may be, so that <see cref="Burst"/> can emit them at once.</summary>
    public bool isEnableBurst;

    public MeshEmiterFogShape shap;
    public Vector3 pointPosition;
    public Vector3[] points = [];
    public Vector3 linePosition1, linePosition2;

    /// <summary>Places particles along the line, from a random number.</summary>
    public Curve? lineCurve;

    /// <summary>Spreads them evenly over the line: a place stays taken for some time.</summary>
    public bool isNotCollapse = true;
    public int collapseNumber = 10;
    public float eachCollapseTime = 3;

    /// <summary>The box: its centre, and a point on the right, the upper and the front side.</summary>
    public Vector3 rectCenter, rectLeft, rectTop, rectFront;

    public EmiterDirection emiterDirection;
    public Vector3 emitDirConstantDir = Vector3.UnitZ;
    public float startSpeed = 1;

    /// <summary>Rolls particles about their flight by a random angle, and spins them at this rate in degrees a second.</summary>
    public bool isDirectionAxisStartRotate;
    public float rotationMinSpeed, rotationMaxSpeed;

    public CValueType sizeType;
    public float constantSize = 1, randomSize0 = 1, randomSize1 = 1;
    public Vector3 sizeV3 = Vector3.One;

    // Over a particle's life; 1 if they are left out.
    public Curve? sizeCurve, sizeXCurve, sizeYCurve, sizeZCurve, speedCurve;
    public Gradient? gradient;

    static SceneObject WorldNode => field = field.Alive() ?? new SceneObject("MeshFogWorldNode");

    MeshFogItem[] fogs = [];
    LineBlocks? blocks;
    bool? isRun;
    float timeCount;

    string? IValidatable.ValidationError =>
        liftTime <= 0 ? "a lifetime above 0"
        : shap == MeshEmiterFogShape.MultiPoint && points.Length == 0 ? "points to emit from"
        : null;

    /// <summary>One that the template's own setting hasn't started yet stays as it is told here.</summary>
    public void SetRun(bool runs) => isRun = runs;

    /// <summary>Emits so many particles at once, or all that there are.</summary>
    public void Burst(int num = int.MaxValue)
    {
        if (!isEnableBurst) Log.Error("Burst enable plz");
        else for (int i = Math.Min(num, fogs.Length); i > 0; i--)
            AddFog();
    }

    /// <summary>Emits one particle, unless all are flying.</summary>
    public void AddFog()
    {
        foreach (var fog in fogs)
        {
            if (fog.IsFlying) continue;
            fog.Start(blocks);
            return;
        }
    }

    void IPreloadsGraphics.PreloadGraphics() => Graphics.WarmUp(mat, GroupMeshBaker.Sample);

    protected override void Started()
    {
        int total = isEnableBurst ? maxNum : Math.Clamp((int)(emitRate * liftTime), 1, maxNum);
        var tinted = new Mesh(mesh.Positions, mesh.Triangles)
        {
            Normals = mesh.Normals, Uvs = mesh.Uvs,
            Colors = mesh.Colors.Length > 0 ? mesh.Colors : [.. Enumerable.Repeat(Vector4.One, mesh.Positions.Length)],
        };
        var baker = Owner.Add<GroupMeshBaker>();
        fogs = [.. Enumerable.Range(0, total).Select(_ => new MeshFogItem(this, baker, NewParticle(tinted)))];
        baker.AddDeleteObject([.. fogs.Select(fog => fog.Body)], null);
        baker.combinedRender.SharedMaterial = mat;
        baker.combinedRender.Owner.Layer = Owner.Layer;
        if (shap == MeshEmiterFogShape.Line && isNotCollapse && !simulateInWorld)
            blocks = new LineBlocks(Math.Max(collapseNumber, 1), eachCollapseTime);
        isRun ??= isStartRun;
    }

    protected override void Step()
    {
        float seconds = isIgnoreTimeScale ? Time.UnpausedDelta : Time.Delta;
        timeCount += seconds;
        if (isRun == true && timeCount * emitRate > 1)
        {
            timeCount = 0;
            AddFog();
        }
        foreach (var fog in fogs)
            fog.Update(seconds);
        blocks?.Advance(seconds);
    }

    // Or half-flown particles would hang in the air when it is switched on again.
    protected override void Disabled()
    {
        foreach (var fog in fogs)
            fog.Park();
    }

    protected override void Destroyed()
    {
        foreach (var fog in fogs)
            fog.Body.Destroy();
    }

    SceneObject NewParticle(Mesh shape)
    {
        var particle = new SceneObject("fog", simulateInWorld ? WorldNode : Owner);
        particle.Add(new MeshRenderer { Mesh = shape, On = false });
        return particle;
    }
}

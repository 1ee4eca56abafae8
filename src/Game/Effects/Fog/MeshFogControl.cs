namespace Linxi.Game;

public enum CValueType { Constant, RandomBetweenTwoValue, Curve }

public enum MeshEmiterFogShape { Point, Line, Box, MultiPoint }

public enum EmiterDirection { Sphere, Circle, ContantDir }

/// <summary>An emitter of dust, smoke and streaks. All its particles are one mesh, drawn at once.</summary>
public sealed class MeshFogControl : Component, IPreloadsGraphics, IValidatable
{
    public Material mat;
    public Mesh mesh = Shapes.Quad();

    /// <summary>Whether particles stay where they were emitted, instead of moving with the emitter.</summary>
    public bool simulateInWorld;
    public bool isIgnoreTimeScale;

    public bool isStartRun = true;
    public float emitRate = 10;

    /// <summary>The lifetime of a particle, in seconds.</summary>
    public float liftTime = 1;
    public int maxNum = 30;

    /// <summary>
    /// Whether the emitter keeps <see cref="maxNum"/> particles, so that <see cref="Burst"/> can emit them at once.
    /// </summary>
    public bool isEnableBurst;

    public MeshEmiterFogShape shap;
    public Vector3 pointPosition;
    public Vector3[] points = [];
    public Vector3 linePosition1, linePosition2;

    /// <summary>Maps a random number to a place on the line.</summary>
    public Curve? lineCurve;

    /// <summary>Whether particles spread evenly over the line: a place stays taken for some time.</summary>
    public bool isNotCollapse = true;
    public int collapseNumber = 10;
    public float eachCollapseTime = 3;

    /// <summary>The box: its centre, and a point on the right, the upper and the front side.</summary>
    public Vector3 rectCenter, rectLeft, rectTop, rectFront;

    public EmiterDirection emiterDirection;
    public Vector3 emitDirConstantDir = Vector3.UnitZ;
    public float startSpeed = 1;

    /// <summary>
    /// Whether particles roll about their direction of flight: by a random angle at first, and then at a rate between these
    /// speeds, in degrees per second.
    /// </summary>
    public bool isDirectionAxisStartRotate;
    public float rotationMinSpeed, rotationMaxSpeed;

    public CValueType sizeType;
    public float constantSize = 1, randomSize0 = 1, randomSize1 = 1;
    public Vector3 sizeV3 = Vector3.One;

    // These curves run over a particle's lifetime. One that is left out counts as 1.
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

    /// <summary>Starts or stops the emitter. A call before its first step overrides <see cref="isStartRun"/>.</summary>
    public void SetRun(bool runs) => isRun = runs;

    /// <summary>Emits a number of particles at once, or all that there are.</summary>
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

    // Otherwise particles in mid-flight would hang in the air when the emitter is switched on again.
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

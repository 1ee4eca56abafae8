namespace Linxi.Game;

/// <summary>
/// Draws the bones and colliders of a model as lines on top of it, and floor marks if it walks, which reveal sliding feet.
/// </summary>
public sealed class RigGizmos : QuadRenderer
{
    const float HalfWidth = 0.008f;
    const int ArcSteps = 10, FloorMarks = 8;

    static readonly Color BoneColor = new(1, 0.75f, 0.2f), MarkedBoneColor = new(1, 0.25f, 0.2f);
    static readonly Color ColliderColor = new(0.3f, 1, 0.4f), MarkColor = new(0, 0, 0, 0.3f);

    public bool ShowsBones, ShowsColliders, MarksFloor;

    readonly List<(Vector3 From, Vector3 To, Color Color)> lines = [];

    public SceneObject? Subject { get; set; }

    /// <summary>A bone to point out, from its parent to its child.</summary>
    public SceneObject? Marked { get; set; }

    public override void Fill(QuadBatch batch, in View view)
    {
        lines.Clear();
        if (ShowsBones) AddBones();
        foreach (var collider in ShowsColliders ? Subject?.GetAllBelow<Collider>() ?? [] : [])
            AddOutline(collider, view.Position);

        batch.Use(QuadBatch.Alpha);
        if (MarksFloor) MarkFloor(batch);
        foreach (var (from, to, color) in lines)
        {
            // Drawn at half the distance to the camera, a line projects to the same pixels but is in front of the mesh.
            var (a, b) = ((from + view.Position) / 2, (to + view.Position) / 2);
            batch.Add((a + b) / 2, (b - a) / 2, Vector3.Cross(b - a, view.Forward).Normalized * HalfWidth, color);
        }
    }

    protected override bool ShowsIn(in View view) => Subject != null;

    void MarkFloor(QuadBatch batch)
    {
        var center = Vector3.Round(Subject!.Position) with { Y = 0.01f };
        for (int i = -FloorMarks; i <= FloorMarks; i++)
            batch.Add(center + Vector3.UnitZ * i, Vector3.UnitX * 2, Vector3.UnitZ * 0.02f, MarkColor);
    }

    void AddBones()
    {
        var bones = Subject?.GetBelow<SkinnedRenderer>()?.Bones ?? [];
        foreach (var bone in bones.Where(bone => bones.Contains(bone.Parent!)))
            lines.Add((bone.Parent!.Position, bone.Position, bone == Marked || bone.Parent == Marked ? MarkedBoneColor : BoneColor));
    }

    /// <summary>Draws the silhouette of spheres and capsules, and the bounding sphere of other colliders.</summary>
    void AddOutline(Collider collider, Vector3 cameraPosition)
    {
        var center = collider.Bounds.Center;
        var axis = Vector3.UnitY;
        float radius = collider.Bounds.Size.Length() / 2, length = 0;
        if (collider is SphereCollider sphere) radius = sphere.Radius;
        if (collider is RoundCollider round)
        {
            axis = collider.Owner.Rotation.Rotate(round.Axis switch
            {
                Axis.X => Vector3.UnitX,
                Axis.Y => Vector3.UnitY,
                _ => Vector3.UnitZ,
            });
            radius = round.Radius;
            length = Math.Max(0, round.Height - 2 * round.Radius);
        }
        var across = Vector3.Cross(axis, center - cameraPosition).Normalized;
        var up = Vector3.Cross(center - cameraPosition, across).Normalized;
        Vector3[] points =
        [
            .. from end in new[] { 1, -1 }
               from step in Enumerable.Range(0, ArcSteps + 1)
               let angle = MathF.SinCos(MathF.PI * step / ArcSteps)
               select center + end * (axis * length / 2 + radius * (across * angle.Cos + up * angle.Sin)),
        ];
        for (int i = 0; i < points.Length; i++)
            lines.Add((points[i], points[(i + 1) % points.Length], ColliderColor));
    }
}

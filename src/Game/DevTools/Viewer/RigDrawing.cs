/*
 * Gathers bones and collider outlines as line segments in world space, then turns each segment
 * into a thin quad that faces the viewer. Fill empties and rebuilds the list on each call, so the
 * lines follow the subject's current pose. The floor marks skip the list and enter the batch
 * before the lines. ShowsIn requires a subject, and MarkFloor relies on that, since it reads
 * Subject unchecked.
 */
namespace Linxi.Game;

/// <summary>
/// Draws the bones and the colliders of a body as lines on top of it, and marks on the floor to judge its feet by.
/// </summary>
public sealed class RigDrawing : QuadRenderer
{
    const float HalfWidth = 0.008f;
    const int ArcSteps = 10, FloorMarks = 8;

    static readonly Color BoneColor = new(1, 0.75f, 0.2f), ColliderColor = new(0.3f, 1, 0.4f), MarkColor = new(0, 0, 0, 0.3f);

    public bool ShowsBones, ShowsColliders;

    readonly List<(Vector3 From, Vector3 To, Color Color)> lines = [];

    public SceneObject? Subject { get; set; }

    public override void Fill(QuadBatch batch, in View view)
    {
        lines.Clear();
        if (ShowsBones) AddBones();
        foreach (var collider in ShowsColliders ? Subject?.GetAllBelow<Collider>() ?? [] : [])
            AddOutline(collider, view.Position);

        batch.Use(QuadBatch.Alpha);
        MarkFloor(batch);
        foreach (var (from, to, color) in lines)
        {
            // Half way to the eye a line looks the same, but is no longer inside the flesh.
            var (a, b) = ((from + view.Position) / 2, (to + view.Position) / 2);
            // The two vectors are half the quad's length and half its width. The width isn't
            // halved along with the points, so a line looks as wide as one of twice HalfWidth at
            // its true distance.
            batch.Add((a + b) / 2, (b - a) / 2, Vector3.Cross(b - a, view.Forward).Normalized * HalfWidth, color);
        }
    }

    protected override bool ShowsIn(in View view) => Subject != null;

    void MarkFloor(QuadBatch batch)
    {
        // Rounding to whole units, the spacing of the marks, keeps them still while the subject
        // moves: at Z 2.4 they run from -6 to 10, at 2.6 from -5 to 11.
        var middle = Vector3.Round(Subject!.Position) with { Y = 0.01f };
        for (int i = -FloorMarks; i <= FloorMarks; i++)
            batch.Add(middle + Vector3.UnitZ * i, Vector3.UnitX * 2, Vector3.UnitZ * 0.02f, MarkColor);
    }

    void AddBones()
    {
        var bones = Subject?.GetBelow<SkinnedRenderer>()?.Bones ?? [];
        // A bone whose parent is not in the list, such as the root, has no line of its own.
        foreach (var bone in bones.Where(bone => bones.Contains(bone.Parent!)))
            lines.Add((bone.Parent!.Position, bone.Position, BoneColor));
    }

    /// <summary>Round forms as they are seen, all others as the ball round their box.</summary>
    void AddOutline(Collider collider, Vector3 eye)
    {
        var (center, along, radius, length) = (collider.Bounds.Center, Vector3.UnitY, collider.Bounds.Size.Length() / 2, 0f);
        if (collider is SphereCollider sphere) radius = sphere.Radius;
        // Height includes both round ends: height 2 and radius 0.5 leave a straight part of 1. Too
        // small a height leaves 0, a plain circle.
        if (collider is RoundCollider round)
        {
            along = collider.Owner.Rotation.Turn(round.Axis switch
            {
                Axis.X => Vector3.UnitX,
                Axis.Y => Vector3.UnitY,
                _ => Vector3.UnitZ,
            });
            (radius, length) = (round.Radius, Math.Max(0, round.Height - 2 * round.Radius));
        }
        // Both directions are at right angles to the line of sight, so the outline faces the eye.
        var across = Vector3.Cross(along, center - eye).Normalized;
        var up = Vector3.Cross(center - eye, across).Normalized;
        // The second half circle is the first mirrored through the centre. It starts on the side
        // where the first ends, so joining the points in order also draws the straight sides.
        Vector3[] points =
        [
            .. from end in new[] { 1, -1 }
               from step in Enumerable.Range(0, ArcSteps + 1)
               let turn = MathF.SinCos(MathF.PI * step / ArcSteps)
               select center + end * (along * length / 2 + radius * (across * turn.Cos + up * turn.Sin)),
        ];
        for (int i = 0; i < points.Length; i++)
            lines.Add((points[i], points[(i + 1) % points.Length], ColliderColor));
    }
}

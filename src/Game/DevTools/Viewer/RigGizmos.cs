/*
 * Sends bones and collider outlines straight to SceneLines as it finds them, so it stores no
 * geometry between calls. Fill selects the alpha mode once, then adds the floor marks, the bones
 * and the outlines, each only if its flag is set. ShowsIn demands a subject, without which
 * MarkFloor would fail.
 */
namespace Linxi.Game;

/// <summary>
/// Draws the bones and colliders of a model as lines on top of it, and floor marks if it walks, which reveal sliding feet.
/// </summary>
public sealed class RigGizmos : QuadRenderer
{
    const int ArcSteps = 10, FloorMarks = 8;

    static readonly Color BoneColor = new(1, 0.75f, 0.2f), MarkedBoneColor = new(1, 0.25f, 0.2f);
    static readonly Color ColliderColor = new(0.3f, 1, 0.4f), MarkColor = new(0, 0, 0, 0.3f);

    public bool ShowsBones, ShowsColliders, MarksFloor;

    public SceneObject? Subject { get; set; }

    /// <summary>A bone to highlight, from its parent to its child.</summary>
    public SceneObject? Marked { get; set; }

    public override void Fill(QuadBatch batch, in View view)
    {
        batch.Use(QuadBatch.Alpha);
        if (MarksFloor) MarkFloor(batch);
        if (ShowsBones) DrawBones(batch, view);
        foreach (var collider in ShowsColliders ? Subject?.GetAllBelow<Collider>() ?? [] : [])
            DrawOutline(batch, view, collider);
    }

    protected override bool ShowsIn(in View view) => Subject != null;

    void MarkFloor(QuadBatch batch)
    {
        // The marks move in whole steps equal to their spacing, so they stay put under a walking
        // model and a sliding foot shows against them. From Z 0.4 to 0.6 the row shifts by one,
        // and its lines fall on the old places.
        var center = Vector3.Round(Subject!.Position) with { Y = 0.01f };
        for (int i = -FloorMarks; i <= FloorMarks; i++)
            batch.Add(center + Vector3.UnitZ * i, Vector3.UnitX * 2, Vector3.UnitZ * 0.02f, MarkColor);
    }

    void DrawBones(QuadBatch batch, in View view)
    {
        var bones = Subject?.GetBelow<SkinnedRenderer>()?.Bones ?? [];
        // The test against the list skips the root bone, and also bones attached to an object that
        // isn't a bone.
        foreach (var bone in bones.Where(bone => bones.Contains(bone.Parent!)))
        {
            // Either end counts, so marking a knee colours the lines from hip to knee and from
            // knee to ankle. With Marked null no line matches, since both ends exist here.
            var color = bone == Marked || bone.Parent == Marked ? MarkedBoneColor : BoneColor;
            SceneLines.Line(batch, view, bone.Parent!.Position, bone.Position, color);
        }
    }

    /// <summary>Draws the silhouette of spheres and capsules, and the bounding sphere of other colliders.</summary>
    static void DrawOutline(QuadBatch batch, in View view, Collider collider)
    {
        var center = collider.Bounds.Center;
        var axis = Vector3.UnitY;
        // Half the diagonal of the box is the fallback: a box of 2 by 2 by 1 has a diagonal of 3
        // and gets radius 1.5.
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
            // What remains between the round ends: height 1.8 and radius 0.4 leave 1. The limit of
            // 0 stops the ends from changing places.
            length = Math.Max(0, round.Height - 2 * round.Radius);
        }
        var across = Vector3.Cross(axis, center - view.Position).Normalized;
        // This order of the factors makes up lean the way axis points, so each half circle bulges
        // outwards from its end.
        var up = Vector3.Cross(center - view.Position, across).Normalized;
        // Each end gives 11 points, from one side over the tip to the other. The 22 points form
        // one loop, which the remainder below closes.
        Vector3[] points =
        [
            .. from end in new[] { 1, -1 }
               from step in Enumerable.Range(0, ArcSteps + 1)
               let angle = MathF.SinCos(MathF.PI * step / ArcSteps)
               select center + end * (axis * length / 2 + radius * (across * angle.Cos + up * angle.Sin)),
        ];
        for (int i = 0; i < points.Length; i++)
            SceneLines.Line(batch, view, points[i], points[(i + 1) % points.Length], ColliderColor);
    }
}

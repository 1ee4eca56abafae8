/*
 * Tests the tool that turns the drawing of a shatter pattern into meshes: the intact pane, the
 * frame that stays and the layers of each piece. ReadDrawing parses a pattern,
 * PatternTool.Precalculate builds its meshes, and Check then tests their geometry by volume and by
 * sampled points. Other tests feed in small or faulty drawings as extra content files and look at
 * the triangles or at the reported errors. Patterns are read through Assets, so a run must be open
 * first.
 */
using System.Globalization;

namespace Linxi.Game.Tests;

public sealed class PatternTests
{
    const int RandomPatterns = 200, Samples = 40;

    /// <summary>
    /// The list is read anew at each use and depends on the open run. Tests that call Single on it
    /// rely on their own file being the only pattern there.
    /// </summary>
    static IEnumerable<ContentFile> Shipped => Assets.Files.Where(file => file.Extension == ".pattern").ToList();

    [Fact]
    public void Frame_and_pieces_cover_every_pane_once_and_their_walls_face_outwards()
    {
        using var run = new GameRun();
        foreach (var file in Shipped)
            Check(ShatterPattern.ReadDrawing(file), file.Name);
        // The seed is fixed, so the number in a failure message leads to the same pattern on the
        // next run.
        var rng = new Rng(1);
        for (int i = 0; i < RandomPatterns; i++)
            Check(Drawings.Web(rng), $"random pattern {i}");
    }

    [Fact]
    public void What_is_stored_beside_a_pattern_is_what_the_tool_makes_of_it()
    {
        using var run = new GameRun();
        // The comparison is byte for byte, so a change to a drawing or to what the tool makes of
        // it fails here until the .pieces file matches again.
        Assert.All(Shipped, file => Assert.Equal(
            File.ReadAllBytes(Path.ChangeExtension(file.Location, ".pieces")),
            PatternTool.Precalculate(ShatterPattern.ReadDrawing(file)).ToBytes()));
    }

    /// <summary>
    /// Square ends inside an open attribute, so each row can add edges before it closes the quote,
    /// and the test adds the last quote. The third row covers only the triangle 0 1 2, half of the
    /// 3 by 3 square, hence 4.5 of 9. The fourth uses the diagonal 2-0 without drawing it as an
    /// edge.
    /// </summary>
    [Theory]
    [InlineData(Drawings.Square + """ | 0 2 | 1 3" polyData="0 1 2 3""", "the edge 1-3 crosses or touches")]
    [InlineData("""editorBorderPoint="0 0 | 3 0 | 3 3" editorAllEdgesStruct="0 1 | 1 2""", "the border is open")]
    [InlineData(Drawings.Square + """ | 0 2" polyData="0 1 2""", "cover 4.5 of 9")]
    [InlineData(Drawings.Square + """ " polyData="0 1 2 | 0 2 3""", "2 not connect 0")]
    [InlineData(Drawings.Square, "Set Poly please!!!")]
    [InlineData(Drawings.Square + """ | 0 4" editorInnerPoint="1 1" preSetPoly="4 0 2""", "0 not connect 2")]
    [InlineData(Drawings.Square + """ | 0 9""", "the edge 0-9 needs points from 0 to 3")]
    [InlineData(Drawings.Square + """ " ignoredSide="0,1:2,x""", "parse ignore failed!!")]
    public void The_tool_refuses_a_bad_pattern_with_its_file_and_the_reason(string drawing, string reason)
    {
        (string, string) file = ("Patterns/Bad.pattern", $"<Pattern {drawing}\"/>");
        using var run = new HeadlessRun(new EngineOptions(), file) { ExpectsErrors = true };
        Assert.False(PatternTool.Run());
        string error = Assert.Single(run.TakeErrors());
        Assert.StartsWith("content/Patterns/Bad.pattern: ", error);
        Assert.Contains(reason, error);
    }

    /// <summary>A square has two triangles on each face and on each of its four sides.</summary>
    [Theory]
    [InlineData("", 12, 12)]
    [InlineData("ignoredSide=\"0,1:3,0\"", 8, 12)]
    [InlineData("isRemainOuterSideExist=\"false\"", 4, 12)]
    [InlineData("isRemainDoubleFace=\"false\"", 2, 12)]
    [InlineData("isBreaksOuterSideExist=\"false\"", 12, 4)]
    [InlineData("isBreaksDoubleFace=\"false\"", 12, 10)]
    public void Faces_and_sides_can_be_left_out(string options, int whole, int piece)
    {
        (string, string) file = ("Patterns/Square.pattern",
            $"<Pattern {Drawings.Square}\" polyData=\"0 1 2 3\" canBorderBreak=\"true\" {options}/>");
        using var run = new HeadlessRun(new EngineOptions(), file);
        var meshes = PatternTool.Precalculate(ShatterPattern.ReadDrawing(Shipped.Single()));
        // The full 12 are 2 x 2 for the faces and 4 x 2 for the sides, and two ignored sides leave
        // 8. Without the double face the whole pane keeps one face and no sides, which makes 2,
        // while a piece keeps its sides and has 2 + 8 = 10.
        Assert.Equal((whole, piece), (Triangles(meshes.Intact), Triangles(meshes.precalculateBreaksMesh[0][0])));

        static int Triangles(MeshStruct mesh) => mesh.triangle.Length / 3;
    }

    /// <summary>
    /// Each row gives the border, the two points that name a side, and the middle of the wall that
    /// must be missing. In the last row the points 0, 1 and 2 lie on one line and count as one
    /// side: naming 1,2 opens all of it, so the missing middle is 1.5 and not 2.
    /// </summary>
    [Theory]
    [InlineData("0 0 | 3 0 | 3 3 | 0 3", "0,1", "1.5 0")]
    [InlineData("0 0 | 3 0 | 3 3 | 0 3", "3,0", "0 1.5")]
    [InlineData("0 3 | 3 3 | 3 0 | 0 0", "1,2", "3 1.5")]
    [InlineData("0 0 | 1 0 | 3 0 | 3 3 | 0 3", "2,3", "3 1.5")]
    [InlineData("0 0 | 1 0 | 3 0 | 3 3 | 0 3", "1,2", "1.5 0")]
    public void The_side_between_the_two_named_points_stays_open(string border, string side, string middle)
    {
        int count = border.Split('|').Length;
        string edges = string.Join(" | ", Enumerable.Range(0, count).Select(i => $"{i} {(i + 1) % count}"));
        string polygon = string.Join(' ', Enumerable.Range(0, count));
        (string, string) file = ("Patterns/Open.pattern", $"<Pattern editorBorderPoint=\"{border}\" editorAllEdgesStruct=\"{edges}\" "
            + $"polyData=\"{polygon}\" canBorderBreak=\"true\" ignoredSide=\"{side}\"/>");
        using var run = new HeadlessRun(new EngineOptions(), file);
        var mesh = PatternTool.Precalculate(ShatterPattern.ReadDrawing(Shipped.Single())).Intact;

        // A triangle belongs to a wall if its corners differ in height. Both triangles of a wall
        // span the same range and so give the same middle, which Distinct reduces to one entry.
        var walls = mesh.triangle.Chunk(3).Select(corners => corners.Select(corner => mesh.vertex[corner]).ToArray())
            .Where(corners => corners.Max(corner => corner.Y) > corners.Min(corner => corner.Y))
            .Select(corners => Middle(corners.Select(corner => corner.X)) + " " + Middle(corners.Select(corner => corner.Z)))
            .Distinct().ToList();
        Assert.Equal(3, walls.Count);
        Assert.DoesNotContain(middle, walls);

        // The middle of the range is used, since the mean of three corners would differ between
        // the two triangles of a wall. The invariant culture keeps the decimal point that the rows
        // use.
        static string Middle(IEnumerable<float> along) =>
            ((along.Min() + along.Max()) / 2).ToString("0.#", CultureInfo.InvariantCulture);
    }

    [Fact]
    public void A_pattern_that_has_changed_since_its_meshes_were_made_is_refused()
    {
        string old;
        using (new GameRun()) old = Assets.Locate("Patterns/ShopWindow", ".pattern")!.ReadText();
        // The meshes stored for the pattern still belong to a thickness of 0.05. If the shipped
        // drawing gets another thickness, this text must follow, because Replace would then change
        // nothing and the pattern would load.
        string changed = old.Replace("thick=\"0.05\"", "thick=\"0.06\"");
        using var run = new GameRun(("Patterns/ShopWindow.pattern", changed)) { ExpectsErrors = true };
        Assert.Null(Assets.Get<ShatterPattern>("ShopWindow"));
        Assert.Contains("ShopWindow.pattern: expected the meshes of this pattern", Assert.Single(run.TakeErrors()));
    }

    static void Check(ShatterPattern pattern, string name)
    {
        var meshes = PatternTool.Precalculate(pattern);
        var graph = new PatternGraph(pattern);
        List<(MeshStruct Mesh, float Area)> parts = [];
        foreach (var poly in graph.runTimePoly)
        {
            // Works on a new polygon made from the same edges, so that reducing them leaves the
            // graph as it is for the sampling below.
            var reduced = new CShatterPoly(poly.edges);
            reduced.ReduceEdge();
            var layers = meshes.precalculateBreaksMesh[poly.id];
            Assert.Equal(pattern.CanBreak(poly.id) ? pattern.Layers : 0, layers.Count);
            parts.AddRange(layers.Select(mesh => (mesh, Math.Abs(reduced.DotProduct) / 2)));
        }

        // The volume comes out right only if all faces are there and look outwards.
        foreach (var (mesh, area) in parts)
            Assert.True(Math.Abs(Volume(mesh) - area * pattern.thick / pattern.Layers) < 0.002f, $"{name}: a piece of {area}");

        // The frame joins only after the volume check, which covers the pieces alone; the sampling
        // needs both to fill the pane.
        var all = parts.Select(part => part.Mesh).ToList();
        if (meshes.precalculateBorderMesh is { } frame) all.Add(frame);
        var bounds = meshes.Intact.ToMesh(Color.White).Bounds;
        float margin = Math.Min(0.1f, (bounds.Max.X - bounds.Min.X) / 20);
        var rng = new Rng(2);
        int covered = 0;
        for (int i = 0; i < Samples; i++)
        {
            var point = new Vector3(rng.Range(bounds.Min.X, bounds.Max.X), 0, rng.Range(bounds.Min.Z, bounds.Max.Z));
            // Points close to an edge are skipped, as rounding could count them for both
            // neighbours or for none. The margin is a twentieth of the width, up to 0.1: a pane 1
            // wide gets 0.05.
            if (graph.runTimeEdge.Exists(edge => edge.EdgeContainPoint(new(point), out _, margin))) continue;
            int expected = CoversOf(meshes.Intact, point);
            int layers = all.Sum(mesh => CoversOf(mesh, point));
            // Over a piece there is one upper face for each layer, over the frame just one.
            // Outside the pane the expected number is 0, so nothing may stick out there.
            Assert.True(layers == expected || layers == expected * pattern.Layers, $"{name}: {layers} layers at {point}");
            covered += expected;
        }
        Assert.True(covered > 0, name);
    }

    /// <summary>
    /// Adds up the signed volumes of the tetrahedra between the origin and each triangle. The sum
    /// is the true volume only for a closed mesh, so a missing or flipped face changes it.
    /// </summary>
    static float Volume(MeshStruct mesh) => mesh.triangle.Chunk(3)
        .Sum(i => Vector3.Dot(mesh.vertex[i[0]], Vector3.Cross(mesh.vertex[i[1]], mesh.vertex[i[2]]))) / 6;

    /// <summary>The number of triangles at a point that face upwards.</summary>
    static int CoversOf(MeshStruct mesh, Vector3 point) => mesh.triangle.Chunk(3).Count(i =>
    {
        var (a, b, c) = (mesh.vertex[i[0]], mesh.vertex[i[1]], mesh.vertex[i[2]]);
        // A point inside an upward triangle lies to the right of all three sides. In a downward
        // one the signs are reversed, and a wall seen from above has no inside, so neither counts.
        return IsRight(a, b) && IsRight(b, c) && IsRight(c, a);

        // Vertices are stored relative to centerPoint, so the point is moved into the mesh's own
        // space first.
        bool IsRight(Vector3 from, Vector3 to) => CShatterEdge.Cross(to - from, point - mesh.centerPoint - from) < 0;
    });
}

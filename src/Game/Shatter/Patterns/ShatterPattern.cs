using System.Security.Cryptography;
using System.Text;

namespace Linxi.Game;

/// <summary>
/// How a flat thing breaks: a ".pattern" file with points, edges and polygons in its own x and z, and its thickness along y.
/// <see cref="PatternTool"/> precalculates the rest and stores it beside the file.
/// </summary>
public sealed class ShatterPattern : IAsset<ShatterPattern>
{
    public float thick = 1;

    /// <summary>The points of the border, in order. Point numbers count these first, and then the inner ones.</summary>
    public List<CShatterPoint> editorBorderPoint = [];
    public List<CShatterPoint> editorInnerPoint = [];
    public List<EdgeStruct> editorAllEdgesStruct = [];

    /// <summary>The inner points next to the border, in order. From there the tool finds the polygons.</summary>
    public PolyStruct? preSetPoly;

    /// <summary>The polygons by their points. A file lists them only if it has no <see cref="preSetPoly"/>.</summary>
    public List<PolyStruct> polyData = [];

    /// <summary>Gaps in the intact pane, by their points.</summary>
    public List<PolyStruct> openings = [];

    /// <summary>Whether the polygons at the border break too. Otherwise they stay as a jagged frame.</summary>
    public bool canBorderBreak;

    /// <summary>Whether every piece splits through its thickness.</summary>
    public bool isMultiLayer;
    public int layersCount = 1;

    /// <summary>Whether the polygons fall in groups, which burst where they first hit something.</summary>
    public bool isBreakGroup;

    /// <summary>The number of groups, and the greatest number of polygons in one.</summary>
    public int GroupNumber = 1, inGroupCount = int.MaxValue;

    /// <summary>Sides of the border without an outer wall, as pairs of neighbouring border points: "3,4:7,0".</summary>
    public string ignoredSide = "";

    /// <summary>Border points whose corner has a smaller sine than this are moved onto the straight line.</summary>
    public float alignThreshhold = 0.1f;

    /// <summary>The parts of the texture for faces and walls: four corners each, in hundredths.</summary>
    public List<CShatterPoint> editorUv = Frame(0, 100), editorsideUv = Frame(25, 75);

    /// <summary>Which faces the standing pane and its pieces have.</summary>
    public bool isRemainOuterSideExist = true, isRemainInnerSideExist = true, isRemainDoubleFace = true;
    public bool isBreaksOuterSideExist = true, isBreaksDoubleFace = true;

    const int Corners = 4;

    public static string[] Extensions { get; } = [".pattern"];
    public static string Folder => "Patterns";

    /// <summary>The sides of <see cref="ignoredSide"/>, each by the border point where it begins.</summary>
    public List<int> ignoredSideoList { get; } = [];

    /// <summary>The polygons of each group.</summary>
    public List<PolyStruct> polyBreakGroup { get; internal set; } = [];

    public ShatterMeshes Meshes { get; internal set; } = null!;

    public int Layers => isMultiLayer ? Math.Max(1, layersCount) : 1;

    /// <summary>A hash of the file's text that doesn't depend on its line ends.</summary>
    internal ulong Fingerprint { get; private init; }

    public static ShatterPattern Read(ContentFile file)
    {
        var pattern = ReadDrawing(file);
        var meshes = Assets.Locate(file.Path, ShatterMeshes.Extensions)?.Need<ShatterMeshes>();
        if (meshes?.Fingerprint != pattern.Fingerprint)
            throw new FormatException("the meshes of this pattern as it stands; \"art/make patterns\" works them out");
        pattern.polyData = meshes.Polygons;
        pattern.polyBreakGroup = meshes.Groups;
        pattern.Meshes = meshes;
        return pattern;
    }

    /// <summary>Reads only what the file says, for the tool.</summary>
    public static ShatterPattern ReadDrawing(ContentFile file)
    {
        string text = file.ReadText().ReplaceLineEndings("\n");
        ulong fingerprint = BitConverter.ToUInt64(SHA256.HashData(Encoding.UTF8.GetBytes(text)));
        var pattern = file.Fill(new ShatterPattern { Fingerprint = fingerprint }, Xml.Parse(text));
        foreach (var (index, point) in pattern.editorBorderPoint.Concat(pattern.editorInnerPoint).Index())
            point.index = index;
        pattern.CheckUvDefault();
        pattern.GetIgnoreList();
        pattern.AlignBorderPoints();
        return pattern;
    }

    static List<CShatterPoint> Frame(float low, float high) =>
        [new(new(low, 0, low)), new(new(high, 0, low)), new(new(high, 0, high)), new(new(low, 0, high))];

    /// <summary>Whether a polygon touches the border, and so belongs to the frame.</summary>
    public bool IsFrame(int polygon) => polyData[polygon].edgeIndex.Exists(point => point < editorBorderPoint.Count);

    public bool CanBreak(int polygon) => canBorderBreak || !IsFrame(polygon);

    void CheckUvDefault()
    {
        if (editorUv.Count != Corners) editorUv = Frame(0, 100);
        if (editorsideUv.Count != Corners) editorsideUv = Frame(25, 75);
    }

    void GetIgnoreList()
    {
        foreach (string pair in ignoredSide.Split(':'))
        {
            if (pair.Split(',') is not [var first, var second]) continue;
            if (!int.TryParse(first, out int a) || !int.TryParse(second, out int b))
                throw new InvalidDataException("parse ignore failed!!");
            var (low, high) = (Math.Min(a, b), Math.Max(a, b));
            if (high - low == 1) ignoredSideoList.Add(low);
            else if (low == (high + 1) % editorBorderPoint.Count) ignoredSideoList.Add(high);
        }
    }

    void AlignBorderPoints()
    {
        int count = editorBorderPoint.Count;
        for (int i = 0; i < count; i++)
        {
            var point = editorBorderPoint[i];
            Vector3 previous = editorBorderPoint[(i + count - 1) % count].position;
            var next = editorBorderPoint[(i + 1) % count].position;
            var sine = CShatterEdge.NormalizCross(previous - point.position, next - point.position);
            if (Math.Abs(sine) >= alignThreshhold) continue;
            var along = (next - previous).Normalized;
            point.position = previous + along * Vector3.Dot(point.position - previous, along);
        }
    }
}

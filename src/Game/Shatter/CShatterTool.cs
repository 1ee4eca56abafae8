using System.Collections;

namespace Linxi.Game;

/// <summary>
/// A flat thing that breaks into the pieces of its pattern: glass, boards, a side of a crate, a wall. It lies in its object's x
/// and z, and its thickness along y. The object has to have scale 1.
/// </summary>
public sealed partial class CShatterTool : Component, IPreloadsGraphics
{
    public const string RemainLayer = "BreaksRemain", BreaksLayer = "Breaks";

    public ShatterPattern pattern;

    /// <summary>The material of the standing pane.</summary>
    public Material mat;

    /// <summary>The material of the pieces; null for that of the standing pane.</summary>
    public Material? breaksMat;

    /// <summary>Whether all pieces are drawn as one mesh.</summary>
    public bool isEnableBaker = true;

    /// <summary>The particles that fly off when the whole pane breaks.</summary>
    public Template? debris;

    /// <summary>The sound of the whole pane breaking.</summary>
    public string? sound;

    /// <summary>Whether a piece collides with its convex hull instead of its box.</summary>
    public bool meshColliderOrBoxCollider;

    // Thinner shards would slip through the street.
    const float MinThickness = 0.15f;

    // Long enough for pieces to hit the ground.
    const int RehearsalSteps = 42;

    PatternGraph? graph;

    /// <summary>The colour that multiplies the texture.</summary>
    public Color vertexColor
    {
        get;
        set
        {
            field = value;
            if (Renderer.Mesh is not { } mesh) return;
            Array.Fill(mesh.Colors, value.Vector);
            mesh.ColorsChanged();
        }
    } = Color.White;

    /// <summary>Whether the whole pane has been broken.</summary>
    public bool isAllRemoved { get; private set; }

    MeshRenderer Renderer => field ??= Owner.Add(new MeshRenderer { CastsShadow = false, SharedMaterial = mat });

    PatternGraph Graph => graph ??= new PatternGraph(pattern);

    /// <summary>
    /// Breaks a pane behind the loading screen, so that the first break of the mission doesn't wait for the JIT compiler.
    /// </summary>
    public static IEnumerator Rehearse(IEnumerable<string> templates)
    {
        var tools = templates.Select(path => PrefabResources.Get(path)?.GetBelow<CShatterTool>());
        if (tools.FirstOrDefault(tool => tool?.pattern != null)?.Owner.Copy(null, Vector3.UnitY) is not { } copy) yield break;
        var rehearsed = copy.Require<CShatterTool>();
        rehearsed.sound = null;
        rehearsed.RemoveAllPoly();
        rehearsed.burst?.DestroyNow();
        for (int step = 0; step < RehearsalSteps; step++)
        {
            yield return FrameBudget.Pause();
            Physics.Advance(Time.RealDelta);
        }
        rehearsed.objectList.ForEach(piece => piece.DestroyNow());
        copy.DestroyNow();
    }

    /// <summary>Breaks the piece at a point in the world, and whatever loses its hold with it.</summary>
    public void Hit(Vector3 worldPoint)
    {
        if (isAllRemoved) return;
        var point = Owner.ToLocal(worldPoint);
        var hit = Graph.runTimePoly.FindLast(poly => pattern.CanBreak(poly.id) && poly.ContainPoint(point));
        if (hit != null) RemovePoly(hit);
    }

    void IPreloadsGraphics.PreloadGraphics()
    {
        if (pattern == null || mat == null) return;
        Graphics.WarmUp(mat, Shapes.Quad());
        Graphics.WarmUp(breaksMat ?? mat, GroupMeshBaker.Sample);
    }

    protected override void Created()
    {
        Owner.Layer = Layers.Named(RemainLayer);
        Show(pattern.Meshes.Intact.ToMesh(vertexColor));
        Owner.Add(NewCollider(Renderer.Mesh!));
    }

    void Show(Mesh? mesh)
    {
        Renderer.Mesh?.Dispose();
        Renderer.Mesh = mesh;
        Renderer.On = mesh != null;
    }

    Collider NewCollider(Mesh mesh) => meshColliderOrBoxCollider
        ? new HullCollider { Mesh = mesh }
        : new BoxCollider { Center = mesh.Bounds.Center, Size = SolidSize(mesh) };

    static Vector3 SolidSize(Mesh mesh) => Vector3.Max(mesh.Bounds.Size, new(0, MinThickness, 0));

    void RemovePoly(CShatterPoly poly)
    {
        Graph.runTimePoly.Remove(poly);
        var falling = Graph.SearchEdgeNoConnect(Rng.Cosmetic).FindAll(loose => pattern.CanBreak(loose.id));
        Graph.runTimePoly.RemoveAll(falling.Contains);
        if (Graph.runTimePoly.Count > 0)
            Show(new CShatterArith(pattern).CreateRemainMesh(Graph.runTimePoly, Graph).ToMesh(vertexColor));
        else Vanish();
        foreach (var loose in falling.Prepend(poly))
            CreateBreak(loose.id).ForEach(piece => BreaksAddPhysics(piece));
    }

    void Vanish()
    {
        Show(null);
        Owner.Get<Collider>()?.On = false;
    }
}

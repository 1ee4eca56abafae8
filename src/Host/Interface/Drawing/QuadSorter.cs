/*
 * Collects quads into runs of one texture and material, and writes them to a batch run by run.
 * After Begin, Use and Add build up a piece, and EndPiece moves it into an earlier run or a new
 * one. Flush sees only runs, so the last piece must be ended first. It also transforms the
 * vertices in place, so each Flush needs its own Begin and fill.
 */
using System.Runtime.InteropServices;

namespace Linxi.Host;

/// <summary>
/// Keeps draw calls few. Sprites and labels take turns all through a screen, so a piece joins an earlier run
/// of its texture whenever nothing that was drawn since lies beneath it.
/// </summary>
sealed class QuadSorter
{
    readonly List<Run> runs = [];
    readonly List<QuadVertex> piece = [];
    (Texture? Texture, Material? Material) look;
    Area bounds = Area.Nothing;
    /// <summary>
    /// Runs from this index on are left over from earlier rounds and keep their lists for reuse.
    /// </summary>
    int used;
    bool mayReorder;

    sealed class Run
    {
        public readonly List<QuadVertex> Vertices = [];
        /// <summary>
        /// One area for each piece, not one around them all, so a piece in the gap between two
        /// others doesn't count as overlapping.
        /// </summary>
        public readonly List<Area> Covered = [];
        public (Texture? Texture, Material? Material) Look;

        public bool Overlaps(Area area)
        {
            foreach (var covered in CollectionsMarshal.AsSpan(Covered))
                if (covered.Overlaps(area)) return true;
            return false;
        }
    }

    public void Begin(bool mayReorder) => (this.mayReorder, used) = (mayReorder, 0);

    public void Use(Texture? texture, Material? material)
    {
        if (look == (texture, material)) return;
        // What was added so far belongs to the old look, so it must be put away before the look
        // changes.
        EndPiece();
        look = (texture, material);
    }

    public void Add(ReadOnlySpan<QuadVertex> quad)
    {
        piece.AddRange(quad);
        foreach (ref readonly var corner in quad)
            bounds = bounds.Including(corner.Position.AsVector2());
    }

    public void EndPiece()
    {
        if (piece.Count == 0) return;
        var run = EarlierRun() ?? NewRun();
        run.Vertices.AddRange(CollectionsMarshal.AsSpan(piece));
        run.Covered.Add(bounds);
        piece.Clear();
        bounds = Area.Nothing;
    }

    public void Flush(QuadBatch batch, in Matrix4x4 toWorld)
    {
        foreach (var run in CollectionsMarshal.AsSpan(runs)[..used])
        {
            batch.Use(run.Look.Material, run.Look.Texture);
            var corners = CollectionsMarshal.AsSpan(run.Vertices);
            foreach (ref var corner in corners)
                corner = corner with { Position = Vector3.Transform(corner.Position, toWorld) };
            for (int i = 0; i < corners.Length; i += 4)
                batch.Add(corners[i], corners[i + 1], corners[i + 2], corners[i + 3]);
        }
    }

    Run? EarlierRun()
    {
        // Goes back from the newest run and stops at the first that the piece overlaps, since
        // joining anything older would put the piece beneath it. With runs A and B, a new piece of
        // look A joins the first if it touches nothing in B, and else starts a third. The look is
        // compared before the overlap because a piece added to a run's end still lies over that
        // run. Without reordering only the newest run can be joined.
        for (int i = used - 1; i >= 0; i--)
        {
            if (runs[i].Look == look) return runs[i];
            if (!mayReorder || runs[i].Overlaps(bounds)) break;
        }
        return null;
    }

    Run NewRun()
    {
        if (used == runs.Count) runs.Add(new Run());
        var run = runs[used++];
        run.Look = look;
        run.Vertices.Clear();
        run.Covered.Clear();
        return run;
    }
}

namespace Linxi.Game;

/// <summary>A loop of points by their numbers, or a group of polygons by theirs.</summary>
public sealed class PolyStruct(List<int> indices)
{
    public List<int> edgeIndex = indices;

    /// <summary>The consecutive pairs, from the last point back to the first included.</summary>
    public IEnumerable<(int From, int To)> Sides =>
        edgeIndex.Select((from, i) => (from, edgeIndex[(i + 1) % edgeIndex.Count]));

    public static PolyStruct Parse(string text) => new([.. Values.Parse<int[]>(text)]);

    public override string ToString() => string.Join(' ', edgeIndex);
}

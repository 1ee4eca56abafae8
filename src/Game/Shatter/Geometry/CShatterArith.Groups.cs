namespace Linxi.Game;

public sealed partial class CShatterArith
{
    /// <summary>
    /// Splits the polygons into connected groups, from the rim inwards. The last of the wanted groups takes all that it can
    /// reach; polygons that are cut off from it form further ones.
    /// </summary>
    public static List<PolyStruct> SearchGroupBorder(ShatterPattern pattern)
    {
        int points = pattern.editorBorderPoint.Count + pattern.editorInnerPoint.Count;
        var usersOf = new Dictionary<(int, int), List<int>>();
        for (int polygon = pattern.polyData.Count - 1; polygon >= 0; polygon--)
        {
            if (!pattern.CanBreak(polygon)) continue;
            foreach (var side in pattern.polyData[polygon].Sides)
            {
                if (!usersOf.TryGetValue(Key(side), out var users)) usersOf[Key(side)] = users = [];
                users.Add(polygon);
            }
        }

        List<PolyStruct> groups = [];
        while (FindRim() is { } seed)
        {
            Remove(seed);
            List<int> group = [seed];
            bool isLast = groups.Count == pattern.GroupNumber - 1;
            for (int next = 0; next < group.Count && HasRoom(); next++)
            {
                foreach (var side in pattern.polyData[group[next]].Sides)
                {
                    if (!HasRoom() || usersOf[Key(side)] is not [var neighbour, ..]) continue;
                    Remove(neighbour);
                    group.Add(neighbour);
                }
            }
            groups.Add(new PolyStruct(group));

            bool HasRoom() => isLast || group.Count < pattern.inGroupCount;
        }
        return groups;

        // The first edge that only one polygon uses any more.
        int? FindRim()
        {
            for (int j = 1; j < points; j++)
            {
                for (int k = 0; k < j; k++)
                    if (usersOf.GetValueOrDefault((k, j)) is [var only]) return only;
            }
            return null;
        }

        void Remove(int polygon)
        {
            foreach (var side in pattern.polyData[polygon].Sides)
                usersOf[Key(side)].Remove(polygon);
        }

        static (int, int) Key((int From, int To) side) => (Math.Min(side.From, side.To), Math.Max(side.From, side.To));
    }
}

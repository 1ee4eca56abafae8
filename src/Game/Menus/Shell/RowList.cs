namespace Linxi.Game;

/// <summary>A list whose rows are copies of a template. Rows are reused.</summary>
public sealed class RowList : Component
{
    public SceneObject rowTemplate;
    public Grid grid;

    readonly List<SceneObject> rows = [];

    /// <summary>Fills a row for each item. The row's component of that type gets it.</summary>
    public void Show<TRow, TItem>(IEnumerable<TItem> items, Action<TRow, TItem> fill) where TRow : class
    {
        int count = 0;
        foreach (var item in items)
        {
            if (count == rows.Count) rows.Add(rowTemplate.Copy(grid.Owner));
            var row = rows[count];
            row.Name = $"{rowTemplate.Name}{count:000}";
            fill(row.Get<TRow>()!, item);
            row.Active = true;
            count++;
        }
        for (int i = count; i < rows.Count; i++)
            rows[i].Active = false;
        grid.Arrange();
        grid.Owner.GetAbove<DraggablePanel>()?.Settle();
    }
}

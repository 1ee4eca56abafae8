namespace Linxi.Game;

/// <summary>
/// A list whose rows are copies of a template, and are reused. Without rows, it shows that they load, are missing or failed.
/// </summary>
public sealed class RowList : Component
{
    const string StatusPath = "Menu/ListStatus";

    public SceneObject rowTemplate;
    public Grid grid;

    /// <summary>The word shown when there are no rows, if any.</summary>
    public string emptyWord = "";

    readonly List<SceneObject> rows = [];
    ListStatus? status;

    DraggablePanel? Scroll => grid.Owner.GetAbove<DraggablePanel>();

    /// <summary>The status, made on first use. It stays in the middle of the view, however far the list is scrolled.</summary>
    ListStatus Status
    {
        get
        {
            if (status != null) return status;
            var made = Assets.Get<Template>(StatusPath)!.Copy(Scroll?.Owner.Parent ?? Owner);
            if (Scroll is { } scroll) made.Position = scroll.Owner.ToWorld(new Vector3(scroll.Rect.Center, 0));
            return status = made.Get<ListStatus>()!;
        }
    }

    /// <summary>Fills a row for each item, by the row's component of the given type.</summary>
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
        Clear(count);
        grid.Arrange();
        Scroll?.Settle();
        if (count == 0 && emptyWord != "") Status.Tell(emptyWord);
    }

    public void ShowLoading()
    {
        Clear(0);
        Status.Wait();
    }

    /// <param name="retry">Called by the button that tries again.</param>
    public void ShowFailed(Action retry)
    {
        Clear(0);
        Status.Tell("list_failed", retry);
    }

    /// <summary>Hides the rows from an index on, and the status.</summary>
    void Clear(int from)
    {
        for (int i = from; i < rows.Count; i++)
            rows[i].Active = false;
        status?.Owner.Active = false;
    }
}

namespace Linxi.Game;

/// <summary>A list of any length. Only the visible rows exist, and scrolling reuses them.</summary>
public sealed class LongList : Component
{
    public DraggablePanel scroll;

    /// <summary>The area behind the rows, as high as all of them together.</summary>
    public TouchArea board;
    public SceneObject rowTemplate;
    public float rowHeight = 40;

    /// <summary>The reused rows. Row i of the list uses the object i modulo their number.</summary>
    readonly List<SceneObject> rows = [];
    Action<SceneObject, int> fill = (_, _) => { };
    int count, first;

    float View => scroll.Rect.Size.Y;

    /// <param name="fillRow">Called with a row's object and its index in the list.</param>
    public void Show(int newCount, Action<SceneObject, int> fillRow)
    {
        (count, fill, first) = (newCount, fillRow, 0);
        scroll.Momentum = scroll.Offset = Vector2.Zero;
        float height = Math.Max(count * rowHeight, View);
        board.Size = board.Size with { Y = height };
        board.Owner.LocalPosition = new(0, (View - height) / 2, 0);
        int needed = Math.Min(count, (int)MathF.Ceiling(View / rowHeight) + 1);
        while (rows.Count < needed) rows.Add(rowTemplate.Copy(scroll.Owner));
        for (int i = 0; i < rows.Count; i++)
        {
            rows[i].Active = i < needed;
            if (i < needed) Place(i);
        }
    }

    protected override void LateStep()
    {
        if (count <= rows.Count) return;
        int wanted = Math.Clamp((int)(scroll.Offset.Y / rowHeight), 0, count - rows.Count);
        if (wanted == first) return;
        bool isUp = wanted < first;
        int from = isUp ? wanted : Math.Max(wanted, first + rows.Count);
        int to = isUp ? Math.Min(first, wanted + rows.Count) : wanted + rows.Count;
        first = wanted;
        for (int i = from; i < to; i++) Place(i);
    }

    void Place(int index)
    {
        var row = rows[index % rows.Count];
        row.LocalPosition = new(0, View / 2 - (index + 0.5f) * rowHeight, 0);
        fill(row, index);
    }
}

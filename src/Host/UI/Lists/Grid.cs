namespace Linxi.Host;

/// <summary>Arranges its active children in ordinal order of their names: "10" before "9".</summary>
public sealed class Grid : Component
{
    public Vector2 Cell = new(100, 100);

    /// <summary>The number of children per row; 0 puts them all in one.</summary>
    public int Columns;

    /// <summary>Whether the grid is centred on its object's position, which is otherwise that of the first cell.</summary>
    public bool Centered;

    bool isDue;

    /// <summary>The number of rows in the last arrangement.</summary>
    public int Rows { get; private set; }

    public void Arrange()
    {
        isDue = false;
        var cells = Owner.Children.Where(child => child.Active).OrderBy(child => child.Name, StringComparer.Ordinal).ToList();
        int columns = Columns > 0 ? Math.Min(Columns, cells.Count) : cells.Count;
        Rows = columns > 0 ? (cells.Count - 1) / columns + 1 : 0;
        for (int i = 0; i < cells.Count; i++)
        {
            var cell = new Vector2(i % columns, -(i / columns));
            if (Centered) cell -= new Vector2(columns - 1, 1 - Rows) / 2;
            cells[i].LocalPosition = new Vector3(cell * Cell, cells[i].LocalPosition.Z);
        }
    }

    /// <summary>Arranges the children once at the end of this step.</summary>
    public void ArrangeLater() => isDue = true;

    protected override void Created() => Arrange();

    protected override void LateStep()
    {
        if (isDue) Arrange();
    }
}

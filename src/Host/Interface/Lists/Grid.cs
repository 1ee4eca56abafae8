namespace Linxi.Host;

/// <summary>Places its active children in the order of their names, character by character: "10" before "9".</summary>
public sealed class Grid : Component
{
    public Vector2 Cell = new(100, 100);

    /// <summary>Children in a row; 0 puts them all in one.</summary>
    public int Columns;

    /// <summary>Puts the middle of the whole on the grid's position, in place of the first cell.</summary>
    public bool Centered;

    bool isDue;

    public void Arrange()
    {
        isDue = false;
        var cells = Owner.Children.Where(child => child.Active).OrderBy(child => child.Name, StringComparer.Ordinal).ToList();
        int columns = Columns > 0 ? Math.Min(Columns, cells.Count) : cells.Count;
        for (int i = 0; i < cells.Count; i++)
        {
            var place = new Vector2(i % columns, -(i / columns));
            if (Centered) place -= new Vector2(columns - 1, -((cells.Count - 1) / columns)) / 2;
            cells[i].LocalPosition = new Vector3(place * Cell, cells[i].LocalPosition.Z);
        }
    }

    /// <summary>Once, after all the changes that are still to come in this step.</summary>
    public void ArrangeLater() => isDue = true;

    protected override void Created() => Arrange();

    protected override void LateStep()
    {
        if (isDue) Arrange();
    }
}

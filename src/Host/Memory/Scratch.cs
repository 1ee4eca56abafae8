namespace Linxi.Host;

/// <summary>A pooled temporary list, for iterating over a snapshot of things that the loop may change.</summary>
public readonly ref struct Scratch<T>
{
    [ProcessWide] static readonly Stack<List<T>> free = new();

    Scratch(List<T> items) => Items = items;

    public List<T> Items { get; }

    public static Scratch<T> Borrow() => new(free.TryPop(out var items) ? items : []);

    public void Dispose()
    {
        Items.Clear();
        free.Push(Items);
    }
}

namespace Linxi.Host;

/// <summary>A list borrowed for the length of a call, for walking things that the walk itself may change.</summary>
public readonly ref struct Scratch<T>
{
    static readonly Stack<List<T>> free = new();

    Scratch(List<T> items) => Items = items;

    public List<T> Items { get; }

    public static Scratch<T> Borrow() => new(free.TryPop(out var items) ? items : []);

    public void Dispose()
    {
        Items.Clear();
        free.Push(Items);
    }
}

namespace Linxi.Game;

/// <summary>
/// The boxes and toasts that wait for their turn. What shows them comes with the first, and lives through scene changes.
/// </summary>
public static class Boxes
{
    public const string ViewPath = "UI/Boxes";

    static SceneObject? view;

    /// <summary>The first is on the screen, and stays in the list until it has faded out.</summary>
    public static List<Box> Open { get; } = [];

    public static Queue<(string Text, float Seconds)> Toasts { get; } = [];

    /// <summary>Held by other views that cover every scene.</summary>
    public static ControlGate Keys { get; } = new();

    /// <summary>While a box or such a view is up, the keys belong to it.</summary>
    public static bool TakeKeys => Open.Count > 0 || !Keys.IsOpen;

    /// <summary>Raised at once, so that the second click of a double click already meets the box.</summary>
    public static event Action? Added;

    public static void Add(Box box)
    {
        Open.Add(box);
        MakeView();
        Added?.Invoke();
    }

    /// <summary>Puts the boxes from that index on, which an answer has opened, before those that were waiting.</summary>
    public static void Advance(int index)
    {
        var opened = Open[index..];
        Open.RemoveRange(index, opened.Count);
        Open.InsertRange(Math.Min(1, index), opened);
    }

    public static void AddToast(string text, float seconds)
    {
        Toasts.Enqueue((text, seconds));
        MakeView();
    }

    static void MakeView()
    {
        if (view.Alive() != null) return;
        view = Assets.Get<Template>(ViewPath)!.Copy();
        view.Survive();
    }
}

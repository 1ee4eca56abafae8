namespace Linxi.Game;

/// <summary>The queue of open boxes. Its view is created with the first box or toast, and survives scene changes.</summary>
public static class Boxes
{
    public const string ViewPath = "UI/Boxes";

    static SceneObject? view;

    /// <summary>The open boxes. The first one is on the screen, and stays in the list until it has faded out.</summary>
    public static List<Box> Open { get; } = [];

    public static Queue<(string Text, float Seconds)> Toasts { get; } = [];

    /// <summary>The gate to the keyboard, held by other views that cover every scene.</summary>
    public static ControlGate Keys { get; } = new();

    /// <summary>Whether a box or another covering view takes the keyboard.</summary>
    public static bool TakeKeys => Open.Count > 0 || !Keys.IsOpen;

    /// <summary>Raised as soon as a box is added, so that the second click of a double click already meets it.</summary>
    public static event Action? Added;

    public static void Add(Box box)
    {
        Open.Add(box);
        MakeView();
        Added?.Invoke();
    }

    /// <summary>Moves the boxes from this index on, which an answer has opened, ahead of those that were waiting.</summary>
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

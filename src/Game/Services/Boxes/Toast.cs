namespace Linxi.Game;

/// <summary>A short message that needs no answer. Toasts are shown one after the other.</summary>
public static class Toast
{
    // A shorter message could not be read.
    const int MinSeconds = 2;

    public static void Show(string text, int duration) => Boxes.AddToast(text, Math.Max(duration, MinSeconds));
}

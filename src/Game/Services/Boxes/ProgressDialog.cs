namespace Linxi.Game;

/// <summary>Blocks all input while an operation is running.</summary>
public static class ProgressDialog
{
    static Box? box;

    public static void Show(string title, string message)
    {
        Hide();
        box = new Box { Title = title, Text = message, IsBusy = true };
        box.Show();
    }

    public static void Hide() => box?.Close();
}

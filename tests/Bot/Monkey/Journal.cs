namespace Linxi.Bot;

/// <summary>
/// Tells another process what the player owns: first what the running step is about to save, and once that is on the disk,
/// <see cref="Saved"/>.
/// </summary>
sealed class Journal : Component
{
    public const string Saved = "saved";

    /// <summary>A line without it was cut short.</summary>
    public const char End = '.';

    string told = "";
    bool isSaved = true;

    public static string Entry => $"{Belongings.Now() with { Energy = 0 }}{End}";

    /// <summary>Call it after each step.</summary>
    public void Confirm()
    {
        if (!isSaved) Console.WriteLine(Saved);
        isSaved = true;
    }

    protected override void Created() => Console.WriteLine(told = Entry);

    protected override void LateStep()
    {
        if (Entry is var entry && entry == told) return;
        Console.WriteLine(told = entry);
        isSaved = false;
    }
}

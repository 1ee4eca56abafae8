namespace Linxi.Bot;

/// <summary>
/// Tells another process what the player owns: first what the running step is about to save, and once that is on the disk,
/// <see cref="Saved"/>.
/// </summary>
sealed class Journal : Component
{
    public const string Saved = "saved";

    /// <summary>Ends each line, so that one that was cut short is recognised.</summary>
    public const char End = '.';

    string told = "";
    bool isSaved;

    static string Entry => $"{Belongings.Now() with { Energy = 0 }}{End}";

    public static void Keep() => new SceneObject("journal").Add(new Journal()).Owner.Survive();

    protected override void Created() => Console.WriteLine(told = Entry);

    /// <summary>Confirms the previous step, which has ended with all of it on the disk.</summary>
    protected override void Step()
    {
        if (!isSaved) Console.WriteLine(Saved);
        isSaved = true;
    }

    protected override void LateStep()
    {
        if (Entry is var entry && entry == told) return;
        Console.WriteLine(told = entry);
        isSaved = false;
    }
}

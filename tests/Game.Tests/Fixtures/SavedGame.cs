using Linxi.Bot;

namespace Linxi.Game.Tests;

/// <summary>A save on the disk, and the games that are started on it one after the other.</summary>
sealed class SavedGame(params (string Name, string Text)[] files) : IDisposable
{
    readonly TempFolder folder = new();

    public HeadlessRun Run { get; private set; } = null!;

    /// <summary>All that a game killed at this moment would leave behind.</summary>
    public byte[] OnDisk => File.ReadAllBytes(folder[SaveFile.Name]);

    /// <summary>The save that a game killed within its last write would leave behind.</summary>
    public byte[] Backup => File.ReadAllBytes(folder[SaveFile.Name + ".bak"]);

    /// <summary>Ends the running game in good order, lays the given bytes over its save, and starts anew.</summary>
    public SavedGame Start(byte[]? save = null, string system = "en", string? language = null)
    {
        Run?.Dispose();
        if (save != null) File.WriteAllBytes(folder[SaveFile.Name], save);
        var options = HeadlessGame.Options() with { SaveFolder = folder.Path, SystemLanguage = system, Language = language };
        Run = new HeadlessRun(options, files);
        Profile.LoadAll();
        return this;
    }

    public void Dispose()
    {
        Run.Dispose();
        folder.Dispose();
    }
}

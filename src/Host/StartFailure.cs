namespace Linxi.Host;

/// <summary>Thrown when the game cannot start, with a sentence that tells the player why.</summary>
public sealed class StartFailure(string sentence) : Exception(sentence)
{
    public static StartFailure Damaged(string file) =>
        new($"The file {file} is missing or damaged: please install the game again.");
}

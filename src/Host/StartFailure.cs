namespace Linxi.Host;

/// <summary>Why the game cannot start, in one sentence that is meant for the player.</summary>
public sealed class StartFailure(string sentence) : Exception(sentence)
{
    public static StartFailure Damaged(string file) =>
        new($"The file {file} is missing or damaged: please install the game again.");
}

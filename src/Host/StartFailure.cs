namespace Linxi.Host;

/// <summary>
/// Thrown when the game cannot start, with a sentence that tells the player why. What players can meet is also said in Chinese:
/// the word table may be what is missing.
/// </summary>
public sealed class StartFailure(string sentence, string chinese = "") : Exception($"{sentence}\n{chinese}".TrimEnd())
{
    public static StartFailure Damaged(string file) => Reinstall($"The file {file} is missing or damaged");

    public static StartFailure Reinstall(string reason) =>
        new($"{reason}: please install the game again.", "游戏文件缺失或损坏，请重新安装游戏。");
}

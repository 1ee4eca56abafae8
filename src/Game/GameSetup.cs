namespace Linxi.Game;

/// <summary>The engine configuration of this game.</summary>
public static class GameSetup
{
    public const string FirstScene = "_splash";

    public static EngineOptions Options() => new()
    {
        Assemblies = [typeof(GameSetup).Assembly],
        ContentFolders = [FindContent()],
        Words = WordResources.GetWord,
        ShaderFor = ShaderData.NameFor,
    };

    /// <summary>Refuses to start without the files that every screen needs. Call it once there is a window.</summary>
    public static void CheckFiles()
    {
        Assets.Require<StyleSheet>("Interface");
        Assets.Require<Atlas>("Interface");
        Assets.Require<Template>(Boxes.ViewPath);
        if (!WordResources.Languages.Contains(WordResources.Fallback)) throw StartFailure.Damaged(WordResources.gamePath);
        ChinaConfigure.CheckLoad();
    }

    // The folder is beside a published program, but further up when running from the repository.
    static string FindContent()
    {
        for (var folder = new DirectoryInfo(AppContext.BaseDirectory); folder != null; folder = folder.Parent)
        {
            string content = Path.Combine(folder.FullName, "content");
            if (Directory.Exists(content)) return content;
        }
        throw new StartFailure(
            "The folder \"content\" is missing beside the program: unpack the whole game, and start it from there.",
            "程序旁缺少“content”文件夹：请先完整解压游戏，再从解压后的文件夹中启动。");
    }
}

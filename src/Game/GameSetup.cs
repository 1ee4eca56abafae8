namespace Linxi.Game;

/// <summary>What the host has to know to run this game, in a window or without one.</summary>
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

    // Beside the program once it is published, further up while it runs from the repository.
    static string FindContent()
    {
        for (var folder = new DirectoryInfo(AppContext.BaseDirectory); folder != null; folder = folder.Parent)
        {
            string content = Path.Combine(folder.FullName, "content");
            if (Directory.Exists(content)) return content;
        }
        throw new StartFailure("The folder \"content\" is missing: it belongs beside the program.");
    }
}

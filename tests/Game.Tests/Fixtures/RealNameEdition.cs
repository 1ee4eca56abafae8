using Linxi.Bot;

namespace Linxi.Game.Tests;

/// <summary>The example edition with real names, where a minute takes a second.</summary>
static class RealNameEdition
{
    public const string Name = "李晓明";

    /// <summary>
    /// The folder of the edition in the repository, also when the game runs elsewhere and "content" is a link to it.
    /// </summary>
    public static string Folder
    {
        get
        {
            string content = GameSetup.Options().ContentFolders[0];
            string target = Directory.ResolveLinkTarget(content, returnFinalTarget: true)?.FullName ?? content;
            return Path.Combine(target, "..", "docs", "real-name");
        }
    }

    /// <summary>Ten in the morning in China.</summary>
    public static DateTime Morning { get; } = new(2026, 3, 7, 2, 0, 0, DateTimeKind.Utc);

    /// <param name="switches">Keys of the edition's file, to be set as well.</param>
    public static HeadlessRun Start(string? save = null, HttpMessageHandler? server = null, DateTime? when = null,
        params string[] switches)
    {
        string edition = File.ReadAllText(Path.Combine(Folder, "wynconfig.txt"));
        foreach (string name in switches)
            edition = edition.Replace($"\"{name}\": false", $"\"{name}\": true");
        var options = HeadlessGame.Options() with { SaveFolder = save, StartDate = when ?? Morning };
        if (server != null) options = options with { WebHandler = server };
        return new HeadlessRun(options, ("wynconfig.txt", edition));
    }

    /// <summary>Opens the menu, in which nothing else opens by itself.</summary>
    public static void Enter(HeadlessRun run)
    {
        Profile.LoadAll();
        Constants.isTutorial = false;
        run.LoadScene(MenuLoader.SceneName);
        Menu.INSTANCE!.isQuiet = true;
        RealNameController.INSTANCE!.TimeSpeed = 60;
        run.Play(0.5f);
    }

    /// <summary>A valid identity number of somebody who was born in that year.</summary>
    public static string NumberOf(int year)
    {
        string number = $"110105{year}0307002";
        int[] weights = [7, 9, 10, 5, 8, 4, 2, 1, 6, 3, 7, 9, 10, 5, 8, 4, 2];
        return number + "10x98765432"[number.Select((digit, index) => (digit - '0') * weights[index]).Sum() % 11];
    }

    /// <summary>Fills the open form by the keyboard alone.</summary>
    public static void SayWho(HeadlessRun run, int year)
    {
        run.Play(0.3f);
        run.Send(InputEvent.Typed(Name));
        run.Tap(Key.Tab);
        run.Send(InputEvent.Typed(NumberOf(year)));
        run.Tap(Key.Enter);
    }
}

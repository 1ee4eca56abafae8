using Linxi.Desktop;

const int Failed = 1, Refused = 2;

WindowsConsole.Join();
AppDomain.CurrentDomain.UnhandledException += (_, fault) => Log.Error(null, (Exception)fault.ExceptionObject);
try
{
    var options = CommandLine.Read(args);
    if (options.Help) Console.Write(CommandLine.Help);
    else if (options.Patterns is { } folder) return DesktopGame.WorkOutPatterns(folder) ? 0 : Failed;
    else DesktopGame.Run(options);
    return 0;
}
catch (WrongOption wrong)
{
    Console.Error.WriteLine(wrong.Message);
    return Refused;
}
catch (Exception failure)
{
    string sentence = failure switch
    {
        StartFailure => failure.Message,
        DllNotFoundException => $"The library {LibraryIn(failure.Message)} is missing beside the program: unpack the whole game, and start it "
            + $"from there.\n程序旁缺少库文件 {LibraryIn(failure.Message)}：请先完整解压游戏，再从解压后的文件夹中启动。",
        _ => "The game has stopped because of an error. The file game.log beside the save tells more.\n"
            + "游戏因错误而停止，存档旁的 game.log 文件中有详细信息。",
    };
    Console.Error.WriteLine(sentence);
    SystemDialog.ShowError(DesktopGame.Title, sentence);
    return Failed;
}

// The runtime quotes the name, if it tells one. Without any other library the game starts all the same.
static string LibraryIn(string message) => message.Split('\'').ElementAtOrDefault(1) ?? "SDL3";

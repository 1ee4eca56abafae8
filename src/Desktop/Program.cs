using Linxi.Desktop;

const int Failed = 1, Refused = 2;

try
{
    var options = CommandLine.Read(args);
    if (options.Help) Console.Write(CommandLine.Help);
    else DesktopGame.Run(options);
    return 0;
}
catch (Exception stop) when (stop is StartFailure or WrongOption)
{
    Console.Error.WriteLine(stop.Message);
    return stop is WrongOption ? Refused : Failed;
}
catch (DllNotFoundException missing)
{
    Console.Error.WriteLine($"A library that the game needs is missing: {missing.Message.Split(". ")[0]}.");
    return Failed;
}

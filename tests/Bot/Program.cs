using System.Diagnostics;
using System.Text.Json;

namespace Linxi.Bot;

static class Program
{
    public const int Passed = 0, Failed = 1;
    const int InvalidArguments = 2;

    static int Main(string[] args)
    {
        if (BotOptions.Parse(args) is not { } options)
        {
            Console.Error.WriteLine(BotOptions.Usage);
            return InvalidArguments;
        }
        try
        {
            bool passed = options switch
            {
                { Career: true } => MenuRun.RunCareers(options),
                { Menus: true } or { Server: not "" } => MenuRun.RunAll(options),
                { Cuts: > 0 } => PowerCuts.Run(options),
                { Monkey: > 0 } => MonkeyRun.Run(options),
                { Drawn: > 0 } => RenderedRun.Run(options),
                { InARow: > 0 } => SoakTest.Run(options),
                { IsParallel: true } => ParallelRun.Run(args, options),
                _ => Play(options),
            };
            return passed ? Passed : Failed;
        }
        catch (Exception refusal) when (refusal is StartFailure or IOException or UnauthorizedAccessException)
        {
            Console.Error.WriteLine(refusal.Message);
            return InvalidArguments;
        }
    }

    /// <summary>Starts another process of this program, whose output can be read.</summary>
    public static Process Start(string[] args) =>
        Process.Start(new ProcessStartInfo(Environment.ProcessPath!, args) { RedirectStandardOutput = true })!;

    static bool Play(BotOptions options)
    {
        bool passed = true;
        foreach (var (mission, seed, weapons) in ParallelRun.Trials(options))
        {
            var outcome = Trial.Play(mission, seed, options with { Weapons = weapons });
            Console.WriteLine(options.Share == null ? outcome : JsonSerializer.Serialize(outcome));
            passed &= outcome.IsSound;
        }
        return passed;
    }
}

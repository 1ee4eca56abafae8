using System.ComponentModel;
using System.Diagnostics;

namespace Linxi.Bot;

/// <summary>
/// Kills the game again and again while the monkey plays, always on the same save: at random moments, and every other time just
/// when something is being saved. The next start has to find what the player last saw, or what the step that was being saved
/// had brought, and nothing in between.
/// </summary>
static class PowerCuts
{
    // In seconds of processor time, since the machine may be busy.
    const double ShortestLife = 1, LongestLife = 7;
    const int MostSpins = 50_000;

    public static bool Run(BotOptions options)
    {
        using var save = new TempFolder();
        var chance = new Random(options.Seed);
        string saved = "", next = "";
        int changes = 0, cutsWhileSaving = 0;
        for (int cut = 1; cut <= options.Cuts; cut++)
        {
            // An even seed makes a rich player.
            int seed = 2 * (options.Seed + cut);
            using var game = Program.Start(["--monkey", $"{int.MaxValue}", "--seed", $"{seed}", "--save", save.Path]);
            string found = game.StandardOutput.ReadLine() ?? "";
            if (saved != "" && found != saved && found != next)
            {
                Console.WriteLine($"Cut {cut - 1} has left\n  {found}\ninstead of\n  {saved}");
                return false;
            }
            saved = next = found;
            double life = ShortestLife + chance.NextDouble() * (LongestLife - ShortestLife);
            bool waitsForChange = cut % 2 == 0;
            KillAfter(waitsForChange ? life + LongestLife : life, game);
            while (game.StandardOutput.ReadLine() is { } line)
            {
                if (line == Journal.Saved) saved = next;
                if (!line.EndsWith(Journal.End)) continue;
                next = line;
                changes++;
                if (!waitsForChange || Age(game) < life) continue;
                Thread.SpinWait(chance.Next(MostSpins));
                game.Kill();
            }
            game.WaitForExit();
            if (game.ExitCode is Program.Passed or Program.Failed) return false;
            if (saved != next) cutsWhileSaving++;
        }
        Console.WriteLine($"{options.Cuts} cuts, {cutsWhileSaving} of them while saving; {changes} changes, none lost or halved");
        return true;
    }

    // Asked first whether it has ended, the game could still end before the next question.
    static double Age(Process game)
    {
        try
        {
            return game.TotalProcessorTime.TotalSeconds;
        }
        catch (Exception end) when (end is InvalidOperationException or Win32Exception)
        {
            return double.PositiveInfinity;
        }
    }

    static void KillAfter(double seconds, Process game) => Task.Run(() =>
    {
        while (Age(game) < seconds) Thread.Sleep(1);
        game.Kill();
    });
}

namespace Linxi.Bot;

static class Program
{
    const int Sound = 0, Faulty = 1, Refused = 2;

    static int Main(string[] args)
    {
        if (BotOptions.Parse(args) is not { } options)
        {
            Console.Error.WriteLine(BotOptions.Usage);
            return Refused;
        }
        bool isSound = options switch
        {
            { Drawn: > 0, All: false } => Screening.Run(options),
            { InARow: > 0 } => Marathon.Run(options),
            { All: true, Share: null } => Series.Run(args, options),
            _ => Play(options),
        };
        return isSound ? Sound : Faulty;
    }

    static bool Play(BotOptions options)
    {
        bool isSound = true;
        foreach (var (mission, seed) in Series.Trials(options))
        {
            var outcome = Trial.Play(mission, seed, options);
            Console.WriteLine(outcome);
            isSound &= outcome.ReachedItsEnd;
        }
        return isSound;
    }
}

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
        bool isSound = options.InARow > 0 ? Marathon.Run(options) : options.All && options.Share == null ? Series.Run(args, options) : Play(options);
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

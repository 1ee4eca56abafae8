/*
 * Holds what the bot is asked to do, as read from the command line. Parse starts from the defaults
 * and takes one option after another off the front of the arguments, each time replacing the
 * record by a changed copy. It returns null when it can't read an argument or when nothing that
 * was given amounts to a task. IsParallel then follows from the finished options.
 */
namespace Linxi.Bot;

public sealed record BotOptions
{
    /// <summary>
    /// Leaves out --save and --share, which Parse accepts too: they serve the processes that a run
    /// starts for itself.
    /// </summary>
    public const string Usage = """
        Plays missions headless, through the player's input, and prints a line for each.

          Town_00_03           the mission to play: any stage script, or "Town_*" for those of the catalogue that fit, on all cores
          --first              the very first start instead: agreement and tutorial
          --all                every mission of the catalogue, the same as "*"
          --in-a-row N         that many missions in one game, by way of result and menu, reporting memory use
          --menus              a new player's first evening and a later player's two days instead, by mouse and keys alone
          --career             the whole game instead, an hour a day and without paying: a line for each day, and how fair it was
          --days N             ends a career after that many days
          --each               prints a line for each of its missions, too
          --server URL         asks this game server. Without --career: one day on which the connection is cut for a while
          --ledger             checks all money and goods in each step of a career, as those of the monkey
          --monkey ACTIONS     lets a monkey click, drag and type in the menus instead, and checks all that it does
          --cuts N             kills the game that often while a monkey plays, and checks what is left of the save
          --seed N             the (first) seed
          --seeds N            the number of seeds for each mission
          --weapons M629,AK47  the weapons in hand (one of the mission's area), upgraded as far as the mission asks
          --weapons all        each weapon in turn that the mission accepts
          --idle               only stands there
          --bullets N          fires that many shots and no more
          --careless           learns nothing from a boss: it shoots at him alone, whatever he throws and whomever he calls
          --skill NAME         how good it is: casual, practised (unless told) or expert
          --graph              prints each node of a logic graph as it begins
          --pop-ins            names whatever appears or vanishes before the player's eyes, and fails if there is anything
          --pictures FOLDER    saves a screenshot to the folder every few seconds
          --drawn SECONDS      plays each for up to that long in real time with rendering; reports frame times and memory.
                               Between those in a row it looks at screens of the menu
          --arsenal            looks at every weapon in the arsenal before that
        """;

    /// <summary>
    /// Empty means that no mission was named. Set by a bare name, by --all as "*" and by --first;
    /// the last of them wins. A "*" anywhere in it makes the run parallel.
    /// </summary>
    public string Mission { get; init; } = "";
    /// <summary>
    /// Parse sets Mission to "Town_00_00" along with it, which is why the check for a task needn't
    /// look at this flag.
    /// </summary>
    public bool First { get; init; }
    /// <summary>
    /// Zero means not asked for, and only a number above zero counts as a task. The same holds for
    /// Monkey and Cuts.
    /// </summary>
    public int InARow { get; init; }
    public bool Menus { get; init; }
    public bool Career { get; init; }
    /// <summary>
    /// The default stands for no limit. It only qualifies a career and is no task by itself.
    /// </summary>
    public int Days { get; init; } = int.MaxValue;
    public bool Each { get; init; }
    /// <summary>
    /// Empty means none. An address is a task of its own, even without --career.
    /// </summary>
    public string Server { get; init; } = "";
    public bool Ledger { get; init; }
    public int Monkey { get; init; }
    public int Cuts { get; init; }
    public int Seed { get; init; } = 1;
    /// <summary>
    /// At least 1, since Parse rejects zero and less. More than one makes the run parallel.
    /// </summary>
    public int Seeds { get; init; } = 1;
    /// <summary>
    /// Split at the commas and not trimmed: "M629,AK47" gives two names. Stays empty for "all",
    /// which sets AllWeapons instead.
    /// </summary>
    public string[] Weapons { get; init; } = [];
    /// <summary>
    /// Makes the run parallel even for a single mission and seed, unless Graph or Share is set.
    /// </summary>
    public bool AllWeapons { get; init; }
    public bool Idle { get; init; }
    /// <summary>
    /// The default stands for no limit.
    /// </summary>
    public int Bullets { get; init; } = int.MaxValue;
    public bool Careless { get; init; }
    /// <summary>
    /// Parse rejects a name that Skill.Named doesn't know, rather than falling back to this
    /// default.
    /// </summary>
    public Skill Skill { get; init; } = Skill.Practised;
    public bool Graph { get; init; }
    public bool PopIns { get; init; }
    /// <summary>
    /// Null means that no pictures are asked for.
    /// </summary>
    public string? Pictures { get; init; }
    public int Drawn { get; init; }
    public bool Arsenal { get; init; }

    /// <summary>The save folder of a monkey that will be killed, or null.</summary>
    public string? Save { get; init; }

    /// <summary>The part of a parallel run that a worker process plays: every Of-th trial, starting at Number.</summary>
    public (int Number, int Of)? Share { get; init; }

    /// <summary>
    /// Whether the trials run on all cores. The nodes of a graph are printed as they come, which needs a single process.
    /// </summary>
    public bool IsParallel => Share == null && !Graph && (Seeds > 1 || AllWeapons || Mission.Contains('*'));

    /// <summary>Parses the arguments, or returns null if they are invalid.</summary>
    public static BotOptions? Parse(ReadOnlySpan<string> args)
    {
        // An option given twice takes its last value, as each copy builds on the one before.
        var options = new BotOptions();
        // The switch looks at the front of what is left and tells how many arguments it used. Its
        // order matters: "--weapons all" must stand before the arm that takes any names. For
        // "Town_00_03 --seeds 3" the first round uses one argument and the second two, which
        // leaves Seeds at 3 and the run parallel.
        while (!args.IsEmpty)
        {
            (options, int used) = args switch
            {
                ["--first", ..] => (options with { First = true, Mission = "Town_00_00" }, 1),
                ["--all", ..] => (options with { Mission = "*" }, 1),
                ["--idle", ..] => (options with { Idle = true }, 1),
                ["--bullets", var text, ..] when int.TryParse(text, out int bullets) => (options with { Bullets = bullets }, 2),
                ["--careless", ..] => (options with { Careless = true }, 1),
                ["--skill", var name, ..] when Skill.Named(name) is { } skill => (options with { Skill = skill }, 2),
                ["--graph", ..] => (options with { Graph = true }, 1),
                ["--pop-ins", ..] => (options with { PopIns = true }, 1),
                ["--in-a-row", var text, ..] when int.TryParse(text, out int count) => (options with { InARow = count }, 2),
                ["--menus", ..] => (options with { Menus = true }, 1),
                ["--career", ..] => (options with { Career = true }, 1),
                ["--days", var text, ..] when int.TryParse(text, out int days) => (options with { Days = days }, 2),
                ["--each", ..] => (options with { Each = true }, 1),
                ["--server", var url, ..] => (options with { Server = url }, 2),
                ["--ledger", ..] => (options with { Ledger = true }, 1),
                ["--monkey", var text, ..] when int.TryParse(text, out int actions) => (options with { Monkey = actions }, 2),
                ["--cuts", var text, ..] when int.TryParse(text, out int cuts) => (options with { Cuts = cuts }, 2),
                ["--save", var folder, ..] => (options with { Save = folder }, 2),
                ["--seed", var text, ..] when int.TryParse(text, out int seed) => (options with { Seed = seed }, 2),
                ["--seeds", var text, ..] when int.TryParse(text, out int n) && n > 0 => (options with { Seeds = n }, 2),
                ["--weapons", "all", ..] => (options with { AllWeapons = true }, 2),
                ["--weapons", var names, ..] => (options with { Weapons = names.Split(',') }, 2),
                ["--drawn", var text, ..] when int.TryParse(text, out int time) => (options with { Drawn = time }, 2),
                ["--arsenal", ..] => (options with { Arsenal = true }, 1),
                ["--pictures", var folder, ..] => (options with { Pictures = folder }, 2),
                ["--share", var number, var of, ..] => (options with { Share = (int.Parse(number), int.Parse(of)) }, 3),
                [var name, ..] when !name.StartsWith('-') => (options with { Mission = name }, 1),
                _ => (options, 0),
            };
            // Zero comes from the last arm: an unknown option, one whose value is missing, or a
            // number that can't be read, as in "--seed x". One such argument makes the whole
            // command line invalid.
            if (used == 0) return null;
            // Only narrows the span. Every arm that gets here has used at least one argument, so
            // the loop comes to an end.
            args = args[used..];
        }
        // Options that merely qualify a run don't count: "--idle" alone gives null, and so does
        // "--in-a-row 0", while "--idle Town_00_03" is accepted.
        bool hasTask = options.InARow > 0 || options.Monkey > 0 || options.Cuts > 0 || options.Menus
            || options.Career || options.Server != "" || options.Mission != "";
        return hasTask ? options : null;
    }
}

/*
 * Builds the XML text of a stage script from nested string fragments. Wave results are joined and
 * passed to Zombies or Trap, and the resulting events are joined and passed to Whole, which adds
 * the head. Arguments go into the text as they are, so they must already be valid XML content.
 */
namespace Linxi.Game.Tests;

/// <summary>Builds stage scripts for tests. Positions are "x,y,z".</summary>
static class Script
{
    public const string NoGoal = "<T>0</T><C>0</C>";
    public const string LongWait =
        """<E Type="40"><EB>1</EB><ED>0</ED><P>0,0,0</P><A>0,0,0</A><N>EventDelay</N><B>9999</B></E>""";

    /// <summary>
    /// An event of type 0 at the origin comes first, so the caller's events start at index 1 of the
    /// list.
    /// </summary>
    public static string Whole(string events, string goal = NoGoal, string level = "City01Night") =>
        $"<ROOT><H>{goal}<E>0</E><M>{level}</M></H><ES>{Event(0, "<P>0,0,0</P><A>0,90,0</A>")}{events}</ES></ROOT>";

    public static string Goal(StgType type, int count, string special = "") =>
        $"<T>{(int)type}</T><C>{count}</C><S>{special}</S>";

    /// <summary>
    /// With its defaults, type 1 gives EB 1 and ED 0 ahead of the inside text.
    /// </summary>
    public static string Event(int type, string inside, bool blocks = true, float delay = 0) =>
        $"<E Type=\"{type}\"><EB>{(blocks ? 1 : 0)}</EB><ED>{delay}</ED>{inside}</E>";

    public static string Move(string to, string more = "", bool blocks = true, float delay = 0) =>
        Event(1, $"<P>{to}</P>{more}", blocks, delay);

    public static string Talk(params string[] lines) =>
        Event(10, $"<CS>{string.Concat(lines.Select(line => $"<C>{line}</C>"))}</CS>");

    /// <summary>
    /// The count fills both IC and AC, and the gap both IT and AT, so a test can't set them apart.
    /// </summary>
    public static string Wave(string at, int count = 1, int type = 1, int behaviour = 1, float range = 0, float gap = 0) =>
        $"<W><T>{type}</T><B>{behaviour}</B><D>0</D><IC>{count}</IC><AC>{count}</AC>"
        + $"<IT>{gap}</IT><AT>{gap}</AT><P>{at}</P><R>{range}</R></W>";

    public static string Zombies(string waves, bool blocks = true, float delay = 0) =>
        Event(20, $"<WS>{waves}</WS>", blocks, delay);

    public static string Item(string name, string behaviour = "", string at = "0,0,0", bool blocks = true, float delay = 0) =>
        Event(40, Placing(name, behaviour, at), blocks, delay);

    public static string Trap(string name, string behaviour, string at, string waves) =>
        Event(42, $"<PXL>{Placing(name, behaviour, at)}</PXL><WS>{waves}</WS>");

    static string Placing(string name, string behaviour, string at) => $"<P>{at}</P><A>0,0,0</A><N>{name}</N><B>{behaviour}</B>";
}

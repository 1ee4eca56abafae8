namespace Linxi.Game;

/// <summary>The tips of the loading screens, one after the other from a random start.</summary>
public static class LoadingWords
{
    // The word table has more, on events, shop, settings and bosses: each joins this list when the game has what it speaks of.
    static readonly string[] Tips =
        ["tip_shotgun", "tip_aim", "tip_headshots", "tip_barrels", "tip_noise", "tip_turn", "tip_goal", "tip_reload"];

    static int lastIndex = -1;

    public static string GetWord()
    {
        if (lastIndex < 0) lastIndex = Rng.Cosmetic.Range(0, Tips.Length - 1);
        lastIndex = (lastIndex + 1) % Tips.Length;
        return WordResources.GetWord(Tips[lastIndex]);
    }
}

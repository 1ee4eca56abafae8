namespace Linxi.Game;

/// <summary>The tips of the loading screens, one after the other from a random start.</summary>
public static class LoadingWords
{
    static readonly string[] Tips =
    [
        "tip_activity_opens", "tip_activity_rewards", "tip_limited_time", "tip_silver", "tip_shotgun", "tip_items",
        "tip_sensitivity", "tip_headshots", "tip_noise", "tip_goal", "tip_money_missions", "tip_dogs", "tip_bosses",
        "tip_adrenaline", "tip_next_area",
    ];

    static int lastIndex = -1;

    public static string GetWord()
    {
        if (lastIndex < 0) lastIndex = Rng.Looks.Range(0, Tips.Length - 1);
        lastIndex = (lastIndex + 1) % Tips.Length;
        return WordResources.GetWord(Tips[lastIndex]);
    }
}

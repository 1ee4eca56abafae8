namespace Linxi.Game;

/// <summary>Fetches the adverts when the menu first opens, and again for a player who has changed the language.</summary>
public static class LoadAdverts
{
    static string language = "";

    public static void Run()
    {
        if (language == Profile.Language) return;
        language = Profile.Language;
        HouseGameAdLoader.LoadAd();
    }
}

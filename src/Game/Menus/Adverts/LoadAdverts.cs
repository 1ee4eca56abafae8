namespace Linxi.Game;

/// <summary>Fetches the adverts when the menu first opens, and again for a player who has changed the language.</summary>
public sealed class LoadAdverts : MenuStart
{
    static string language = "";

    public override int Order => 100;

    public override void Run()
    {
        if (language == Profile.Language) return;
        language = Profile.Language;
        HouseGameAdLoader.LoadAd();
    }
}

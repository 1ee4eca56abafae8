namespace Linxi.Game;

/// <summary>The poster shown as a rewarded video. It needs neither a server nor a cache.</summary>
public sealed record HousePoster(Texture Picture, string Caption, string Text)
{
    const string OwnPackages = "linxi.";

    static readonly string[] shipped = ["butcher", "gatling", "sewer"];

    static int shown;

    /// <summary>The next poster in turn: those that ship with the game, and the one that the server features.</summary>
    public static HousePoster Next()
    {
        var featured = HouseBannerAdSource.featureAd;
        bool hasOther = featured?.Game.packageName.StartsWith(OwnPackages) == false;
        int next = shown++ % (shipped.Length + (hasOther ? 1 : 0));
        if (next == shipped.Length) return new(featured!.Picture!, featured.Game.gameName, featured.Game.desc);
        string name = $"advert_{shipped[next]}";
        return new(Assets.Get<Texture>($"server/img/{name}")!, WordResources.GetWord(name),
            WordResources.GetWord(name + "_text"));
    }
}

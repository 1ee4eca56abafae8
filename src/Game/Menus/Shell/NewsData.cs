namespace Linxi.Game;

/// <summary>An entry of the main page's banner. Title and text are words; the link is a web page or a way to a screen.</summary>
public sealed class NewsData
{
    const string TablePath = "GameData/Configs/NewsConfigs";

    public string TITLE = "", CONTENT = "", IMG = "", URL = "";

    public bool IsPage => URL.StartsWith("http");

    public bool CanGo => IsPage || MenuScreens.Find(URL) != null;

    public static List<NewsData> Shipped() => JsonTable.Open(TablePath) is { } table
        ? [.. table.Rows(table.Root).Select(table.Read<NewsData>).OfType<NewsData>()]
        : [];
}

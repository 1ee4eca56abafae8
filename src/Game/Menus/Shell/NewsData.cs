namespace Linxi.Game;

/// <summary>
/// An entry of the main page's banner. Title and text are words. Its link is a web page, an offer ("sku:") or a way to a
/// screen, such as "gun:AK47".
/// </summary>
public sealed class NewsData
{
    const string TablePath = "GameData/Configs/NewsConfigs";

    /// <summary>What came from the server, by name.</summary>
    static readonly Dictionary<string, Texture> textures = [];

    public string TITLE = "", CONTENT = "", IMG = "", URL = "";

    public bool IsPage => PageBox.IsPage(URL);

    public bool IsOffer => URL.StartsWith("sku:");

    public bool CanGo => IsPage || MenuScreens.Find(URL) != null;

    /// <summary>Null until it has been fetched, if it doesn't ship.</summary>
    public Texture? Picture => textures.GetValueOrDefault(IMG) ?? Assets.Get<Texture>(IMG);

    public static List<NewsData> Shipped() => JsonTable.Open(TablePath) is { } table
        ? [.. table.Rows(table.Root).Select(table.Read<NewsData>).OfType<NewsData>()]
        : [];

    public static void AddTexture(string name, Texture texture) => textures[name] = texture;
}

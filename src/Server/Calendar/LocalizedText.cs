namespace Linxi.Server;

/// <summary>A text in each of the game's languages.</summary>
sealed record LocalizedText(string En, string Zh)
{
    public string For(RequestContext context) => context.InChinese ? Zh : En;
}

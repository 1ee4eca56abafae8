namespace Linxi.Game;

/// <summary>The dot on the tab of the downloadable maps while it has new ones.</summary>
public sealed class DownloadsDot : RedDot
{
    protected override bool IsDue => NewDownloads.IsTabNew;
}

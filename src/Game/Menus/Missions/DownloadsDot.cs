namespace Linxi.Game;

/// <summary>There are downloadable maps that the player has never looked at.</summary>
public sealed class DownloadsDot : RedDot
{
    protected override bool IsDue => NewDownloads.IsTabNew;
}

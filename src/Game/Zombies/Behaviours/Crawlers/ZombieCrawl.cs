namespace Linxi.Game;

/// <summary>The crawler that stands up when it has arrived.</summary>
public sealed class ZombieCrawl : ZombieCrawler
{
    protected override bool StaysLow => false;
}

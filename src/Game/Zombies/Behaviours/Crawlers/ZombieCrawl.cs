namespace Linxi.Game;

/// <summary>The crawler that stands up when it has arrived.</summary>
public sealed class ZombieCrawl : ZombieCrawler
{
    public override bool IsLow => !isStand;

    protected override bool StaysLow => false;
}

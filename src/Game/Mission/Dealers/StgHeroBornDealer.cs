namespace Linxi.Game;

/// <summary>Places the hero at once, ignoring the event's delay.</summary>
static class StgHeroBornDealer
{
    public static void Place(StgEventHeroBorn born) => HeroPlacement.Place(born.position, born.eulerAngles);
}

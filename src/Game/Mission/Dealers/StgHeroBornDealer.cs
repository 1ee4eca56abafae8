namespace Linxi.Game;

/// <summary>Places the hero at once, ignoring the event's delay.</summary>
static class StgHeroBornDealer
{
    public static void Place(HeroController hero, StgEventHeroBorn born)
    {
        HeroSeat.Leave();
        hero.agent.On = false;
        hero.Owner.Position = born.position;
        hero.Owner.Euler = new Vector3(0, born.eulerAngles.Y, 0);
        GameCameraController.INSTANCE!.mainCameraTrans.LocalEuler = new Vector3(born.eulerAngles.X, 0, 0);
        hero.agent.On = true;
    }
}

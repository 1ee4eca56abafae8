namespace Linxi.Game;

/// <summary>Places the hero at once, ignoring the event's delay.</summary>
static class StgHeroBornDealer
{
    public static void Place(StgEventHeroBorn born)
    {
        HeroPlacement.Place(born.position, born.eulerAngles with { X = 0, Z = 0 });
        GameCameraController.INSTANCE!.mainCameraTrans.LocalEuler = new Vector3(born.eulerAngles.X, 0, 0);
    }
}

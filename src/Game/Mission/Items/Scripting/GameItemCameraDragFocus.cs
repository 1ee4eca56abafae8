namespace Linxi.Game;

/// <summary>Flies the camera along the path on its own object; its event waits for the landing.</summary>
public sealed class GameItemCameraDragFocus : StgPrefabAbs
{
    public float moveToDuration = 2, focusDuration = 4, backDuration = 2;
    public bool isSkipback = true, isSmoothStartEnd;
    public CameraDragFocus.Method useMethod = CameraDragFocus.Method.EaseIn;

    public override void Show()
    {
        var flight = CameraDragFocus.INSTANCE!;
        var path = Owner.Get<ZombiePath>();
        flight.StartTask(path, moveToDuration, focusDuration, backDuration, isSkipback, isSmoothStartEnd, useMethod);
        flight.endAction += EndAndVanish;
    }
}

namespace Linxi.Game;

/// <summary>Moves the camera along the path on its object, and finishes when the camera has returned.</summary>
public sealed class GameItemCameraDragFocus : StgPrefabAbs
{
    public float moveToDuration = 2, focusDuration = 4, backDuration = 2;
    public bool isSkipback = true, isSmoothStartEnd;
    public CameraDragFocus.Method useMethod = CameraDragFocus.Method.EaseIn;

    public override void Show()
    {
        var cameraDrag = CameraDragFocus.INSTANCE!;
        var path = Owner.Get<ZombiePath>();
        cameraDrag.StartTask(path, moveToDuration, focusDuration, backDuration, isSkipback, isSmoothStartEnd, useMethod);
        cameraDrag.endAction += FinishAndDestroy;
    }
}

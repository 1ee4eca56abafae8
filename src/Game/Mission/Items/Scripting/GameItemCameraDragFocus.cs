namespace Linxi.Game;

/// <summary>Flies the view along the path on its object, and finishes when the hero has it again.</summary>
public sealed class GameItemCameraDragFocus : StgPrefabAbs
{
    public float moveToDuration = 2, focusDuration = 4, backDuration = 2;
    public bool isSkipback = true, isSmoothStartEnd;
    public CameraDragFocus.Method useMethod = CameraDragFocus.Method.EaseIn;

    public override void Show() => CameraDragFocus.INSTANCE!.StartTask(Owner.Get<ZombiePath>(),
        moveToDuration, focusDuration, backDuration, isSkipback, isSmoothStartEnd, useMethod, FinishAndDestroy);
}

namespace Linxi.Game;

/// <summary>Flies the view along the path on its object, and finishes when the hero has it again.</summary>
public sealed class CameraDragFocusNode : LogicNode
{
    /// <summary>The seconds of the flight out, of the stay at its end, and of the flight back.</summary>
    public float moveToDuration = 2, focusDuration = 1, backDuration = 2;

    /// <summary>Whether the camera cuts back to the hero instead of flying.</summary>
    public bool isSkipback;

    /// <summary>Whether the flight slows down before each cut and at the end.</summary>
    public bool isSmoothStartEnd;

    public CameraDragFocus.Method method;

    protected override string? Mistake => Owner.Get<ZombiePath>() == null ? "it needs a ZombiePath to fly along" : base.Mistake;

    public override void ForceStop()
    {
        if (isActive && !isWaiting) CameraDragFocus.INSTANCE?.Cancel(DoFinish);
        base.ForceStop();
    }

    protected override void OnUpdateStart() => CameraDragFocus.INSTANCE!.StartTask(Owner.Get<ZombiePath>(),
        moveToDuration, focusDuration, backDuration, isSkipback, isSmoothStartEnd, method, DoFinish);
}

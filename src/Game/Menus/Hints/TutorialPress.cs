namespace Linxi.Game;

/// <summary>A hint that is only to be read. A press anywhere ends it.</summary>
public sealed class TutorialPress : TutorialHint
{
    public int pressTimes = 1;

    int currentPress;

    public TutorialPress() => lastTime = 1;

    protected override bool HasActed => currentPress >= pressTimes;

    public override void OnPress(bool isDown)
    {
        base.OnPress(isDown);
        currentPress++;
    }
}

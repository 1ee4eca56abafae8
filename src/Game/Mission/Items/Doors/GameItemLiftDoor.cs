namespace Linxi.Game;

/// <summary>A sliding lift door, which wakes the zombies behind it while it opens.</summary>
public sealed class GameItemLiftDoor : StgPrefabAbs
{
    public TweenPosition[] posTweener = [];
    public float openScale = 0.25f;

    bool openNotified;

    public void Open()
    {
        foreach (var leaf in posTweener)
            leaf.Play(forward: true);
    }

    protected override void Step()
    {
        if (openNotified || posTweener is not [{ On: true } first, ..] || first.tweenFactor < openScale) return;
        openNotified = true;
        ZombieDoor.WakeAll();
    }
}

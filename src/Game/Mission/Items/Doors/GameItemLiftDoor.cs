namespace Linxi.Game;

/// <summary>A sliding lift door, which wakes the zombies behind it while it opens.</summary>
public sealed class GameItemLiftDoor : StgPrefabAbs
{
    const float SoundSeconds = 1.2f;

    public TweenPosition[] posTweener = [];
    public float openScale = 0.25f;

    /// <summary>What is heard as it opens, at the pitch at which that lasts as long.</summary>
    public string sound = "Effect/door_slide";

    bool openNotified;

    public void Open()
    {
        if (sound != "" && posTweener is [{ tweenFactor: 0 } first, ..])
            AudioManager.INSTANCE.PlayAt(sound, Owner.Position, pitch: SoundSeconds / first.duration);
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

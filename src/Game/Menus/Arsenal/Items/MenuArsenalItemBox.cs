/*
 * Plays the opening of a chest as one coroutine, started by Open, whose waits fix the order of
 * movement, sound, lights and reward. Step runs beside it and shakes the chest only while the
 * coroutine keeps trembles set. IsOpen turns true last, once the reward has been told.
 */
using System.Collections;

namespace Linxi.Game;

/// <summary>Opens a chest on the stage. It comes forward and trembles, the lid flies up, and then its reward is shown.</summary>
public sealed class MenuArsenalItemBox : Component
{
    const float ForwardSeconds = 0.5f, SeamSeconds = 0.3f, LidSeconds = 0.4f, LightSeconds = 0.8f;
    const float TremblingDegrees = 1.5f, TremblingSpeed = 55;
    static readonly Vector3 Forward = new(0, -0.1f, -1.1f);

    bool trembles;

    /// <summary>Whether the reward has been shown.</summary>
    public bool IsOpen { get; private set; }

    public void Open(string name, string reward) => StartCoroutine(Play(name, reward));

    protected override void Step()
    {
        // Computed afresh from the clock, not added up, so the roll stays within 1.5 degrees to
        // either side.
        if (trembles) Owner.LocalEuler = new(0, 0, TremblingDegrees * MathF.Sin((float)Time.Real * TremblingSpeed));
    }

    IEnumerator Play(string name, string reward)
    {
        // The lock and watched are held through 0.5 + 0.3 + 0.4 + 0.8 = 2 seconds of waits. An
        // early exit added in between must release both.
        Menu.Lock(this);
        Menu.INSTANCE!.watched = this;
        TweenPosition.Begin(Owner, ForwardSeconds, Owner.LocalPosition + Forward).method = UITweener.Method.EaseOut;
        trembles = true;
        yield return Wait.Seconds(ForwardSeconds);
        trembles = false;
        AudioManager.INSTANCE.Play("UI/boxopen");
        PlayClip(name);
        yield return Wait.Seconds(SeamSeconds);
        Owner.Find("seamLight")?.Active = true;
        yield return Wait.Seconds(LidSeconds);
        Owner.Find("light2Obj")?.Active = true;
        yield return Wait.Seconds(LightSeconds);
        Menu.INSTANCE!.watched = null;
        Menu.Unlock(this);
        RewardBox.Tell(reward);
        IsOpen = true;
    }

    void PlayClip(string name)
    {
        // Without a model or clips the lid stays still, but the coroutine runs on to the reward.
        if (Owner.GetBelow<Model>()?.Owner is not { } model || Assets.Get<ClipSet>($"Models/Items/{name}") is not { } clips)
            return;
        model.Add(new ClipPlayer { Clips = clips }).Play("OPEN");
    }
}

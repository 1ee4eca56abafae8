namespace Linxi.Game;

/// <summary>
/// Shows the state of a reward: dim while it is out of reach, glowing when it can be taken, and dim under a stamp once it is.
/// </summary>
public sealed class Claimable : Component
{
    const float FarAlpha = 0.62f, TakenAlpha = 0.42f;

    /// <summary>The part that is dimmed.</summary>
    public Panel body;

    /// <summary>Shown while the reward can be taken, and may pulse with a <see cref="Breath"/>.</summary>
    public SceneObject glow;
    public RewardStamp stamp;

    public RewardState State { get; private set; }

    public void Show(RewardState state)
    {
        State = state;
        body.Alpha = state switch { RewardState.Far => FarAlpha, RewardState.Taken => TakenAlpha, _ => 1 };
        glow.Active = state is RewardState.Ready or RewardState.Waiting;
        stamp.Owner.Active = state == RewardState.Taken;
    }

    /// <summary>Marks the reward as taken, and presses the stamp on it.</summary>
    public void Take()
    {
        Show(RewardState.Taken);
        stamp.Press();
    }
}

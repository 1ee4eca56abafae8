namespace Linxi.Game;

/// <summary>
/// How every reward looks: dim while it is far, glowing and breathing when it can be taken, and dim under a stamp once it is.
/// </summary>
public sealed class Claimable : Component
{
    const float FarAlpha = 0.62f, TakenAlpha = 0.42f;

    /// <summary>What is dimmed.</summary>
    public Panel body;

    /// <summary>Perhaps with a <see cref="Breath"/> in it.</summary>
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

    /// <summary>The player takes it now.</summary>
    public void Take()
    {
        Show(RewardState.Taken);
        stamp.Press();
    }
}

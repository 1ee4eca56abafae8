namespace Linxi.Game;

/// <summary>Shows in the menu what orders, videos and the server have granted, once nothing fades or is being stamped.</summary>
public sealed class GrantedRewardsView : Component
{
    // After the screens' own step, in which they react to what was taken.
    protected override void LateStep()
    {
        if (Menu.isTouchable) RewardBox.TellGranted();
    }
}

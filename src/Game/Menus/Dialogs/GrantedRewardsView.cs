namespace Linxi.Game;

/// <summary>Shows rewards from orders, videos and the server, once the menu's animations are over.</summary>
public sealed class GrantedRewardsView : Component
{
    // Runs after the screens' own step, in which they react to a claim.
    protected override void LateStep()
    {
        if (Menu.isTouchable) RewardBox.TellGranted();
    }
}

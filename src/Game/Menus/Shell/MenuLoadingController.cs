namespace Linxi.Game;

/// <summary>The veil over the menu while the player has to wait. It appears when the menu stays locked for a while.</summary>
public sealed class MenuLoadingController : Component
{
    const float Patience = 0.6f, FadeSeconds = 0.25f;

    public Panel veil;

    float lockedSeconds;

    protected override void Step()
    {
        bool isWaiting = !Menu.isTouchable && Menu.INSTANCE?.watched == null;
        lockedSeconds = isWaiting ? lockedSeconds + Time.RealDelta : 0;
        float target = lockedSeconds > Patience ? 1 : 0;
        if (veil.Alpha == target) return;
        veil.Alpha = Geometry.MoveTowards(veil.Alpha, target, Time.RealDelta / FadeSeconds);
        veil.Owner.Active = veil.Alpha > 0;
    }
}

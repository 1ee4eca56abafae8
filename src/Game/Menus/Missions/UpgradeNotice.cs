/*
 * Checks the parts of both equipped weapons at intervals, but only while the mission screen is on
 * top and no box is open, and tells of the upgrades it could collect.
 */
namespace Linxi.Game;

/// <summary>Collects finished upgrades of weapon parts while the player chooses a mission, and tells of them.</summary>
public sealed class UpgradeNotice : Component
{
    const float CheckInterval = 5;

    double lastCheckTime;

    protected override void Enabled() => lastCheckTime = Time.Real;

    protected override void Step()
    {
        if (Time.Real - lastCheckTime < CheckInterval || !Menu.isTouchable) return;
        lastCheckTime = Time.Real;
        if (Boxes.Open.Count > 0 || Menu.INSTANCE!.Top is not MenuMission) return;
        foreach (string gun in new[] { Profile.Gun1Name, Profile.Gun2Name })
        {
            // Collect acts as well as answers, so ToList runs it just once for each part.
            var parts = gun == "" ? [] : GunPart.Of(gun).Where(static part => part.Collect()).ToList();
            if (parts.Count == 0) continue;
            Tell(parts);
            // The second weapon's parts wait for a later check.
            return;
        }
    }

    static void Tell(List<GunPart> parts)
    {
        AudioManager.INSTANCE.Play("UI/upgrade");
        Menu.INSTANCE!.RefreshAll();
        MessageBox.ShowUpgraded(parts);
    }
}

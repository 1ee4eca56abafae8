namespace Linxi.Game;

/// <summary>Takes the levels of weapon parts whose time is over while the player chooses a mission, and tells of them one by one.</summary>
public sealed class UpgradeNotice : Component
{
    const float checkInterval = 5;

    double lastCheckTime;

    protected override void Enabled() => lastCheckTime = Time.Real;

    protected override void Step()
    {
        if (Time.Real - lastCheckTime < checkInterval || !Menu.isTouchable) return;
        lastCheckTime = Time.Real;
        if (Boxes.Open.Count > 0) return;
        foreach (string gun in new[] { Profile.Gun1Name, Profile.Gun2Name })
            foreach (var part in gun == "" ? [] : GunPart.Of(gun))
            {
                if (!part.Collect()) continue;
                Tell(part);
                return;
            }
    }

    static void Tell(GunPart part)
    {
        AudioManager.INSTANCE.Play("UI/upgrade");
        Menu.INSTANCE!.RefreshAll();
        MessageBox.Show(MessageBox.TAG_UPGRADE_GUN_END, message: $"{part.Gun},{part.Type}");
    }
}

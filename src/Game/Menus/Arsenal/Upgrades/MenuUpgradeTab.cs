namespace Linxi.Game;

/// <summary>A part of the weapon in the bar, with its level and whether an upgrade is running or ready.</summary>
public sealed class MenuUpgradeTab : Component
{
    public Sprite icon;
    public Label nameLabel, levelLabel;
    public SceneObject runningObj, readyObj;

    public GunAccessType type;

    GunPart part;
    PartStatus state;

    public void Show(string gun, bool isChosen)
    {
        part = new GunPart(gun, type);
        state = part.Status;
        nameLabel.Text = WordResources.GetWord($"part_{type}");
        levelLabel.Text = WordResources.Format(state == PartStatus.Full ? "upgrade_full" : "upgrade_level", part.Level + 1);
        runningObj.Active = state == PartStatus.Running;
        readyObj.Active = state == PartStatus.Ready;
        icon.Alpha = isChosen ? 1 : 0.7f;
    }

    public void Click() => Owner.GetAbove<MenuUpgrade>()!.PartClick((int)type);

    protected override void Created() => icon.Image = $"part_{type}";

    // The upgrade may finish while another part is chosen.
    protected override void Step()
    {
        if (part.Gun != null && part.Status != state) Menu.INSTANCE?.RefreshAll();
    }
}

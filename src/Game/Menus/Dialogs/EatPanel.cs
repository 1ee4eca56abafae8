namespace Linxi.Game;

/// <summary>The two energy packs, to be eaten.</summary>
public sealed class EatPanel : BoxPanel
{
    public Label item1Label, item2Label;
    public Countdown next;

    public override void Show(string detail)
    {
        ShowCount(item1Label, EnergyRecovery.SmallPack);
        ShowCount(item2Label, EnergyRecovery.BigPack);
        next.Until = EnergyRecovery.NextAt;
    }

    public void Item1Click() => Eat(EnergyRecovery.SmallPack);

    public void Item2Click() => Eat(EnergyRecovery.BigPack);

    static void ShowCount(Label label, string pack)
    {
        int count = ProfileItemConfigs.GetItemData(pack)?.countSafe ?? 0;
        label.Text = count > 0 ? $"{count}" : StyleSheet.Tag("danger") + "0";
    }

    void Eat(string pack)
    {
        if (!TakesClicks) return;
        bool hasEaten = EnergyRecovery.Eat(pack);
        AudioManager.INSTANCE.PlayIgnoreTimeScale(hasEaten ? "UI/button2" : "Effect/error");
        Show("");
        Menu.INSTANCE?.RefreshAll();
        if (hasEaten && Profile.Energy >= Profile.EnergyMax) Accept();
    }
}

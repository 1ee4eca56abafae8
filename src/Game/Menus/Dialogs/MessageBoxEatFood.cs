/*
 * Show fills in both pack counts and the time of the next energy, and Eat calls it again after a
 * click so that the numbers stay current. Both click handlers lead to Eat, which sends a player
 * without that pack to the offer, eats one, or shows a toast if eating is refused. The box accepts
 * itself once energy has reached its maximum.
 */
namespace Linxi.Game;

/// <summary>Lets the player eat one of the two energy packs.</summary>
public sealed class MessageBoxEatFood : BoxPanel
{
    const string Item1Name = EnergyRecovery.SmallPack, Item2Name = EnergyRecovery.BigPack;

    public Label item1Label, item2Label;
    public Countdown next;

    public override void Show(string detail)
    {
        ShowCount(item1Label, Item1Name);
        ShowCount(item2Label, Item2Name);
        next.Until = EnergyRecovery.NextAt;
    }

    public void Item1Click() => Eat(Item1Name);

    public void Item2Click() => Eat(Item2Name);

    /// <summary>
    /// A pack without item data counts as zero, so a click on it leads to GoBuy.
    /// </summary>
    static int CountOf(string pack) => ProfileItemConfigs.GetItemData(pack)?.countSafe ?? 0;

    static void ShowCount(Label label, string pack) =>
        label.Text = CountOf(pack) > 0 ? $"{CountOf(pack)}" : StyleSheet.Tag("danger") + "0";

    void Eat(string pack)
    {
        if (!TakesClicks) return;
        AudioManager.INSTANCE.PlayIgnoreTimeScale("UI/button2");
        if (CountOf(pack) <= 0) GoBuy();
        else if (EnergyRecovery.Eat(pack)) AudioManager.INSTANCE.PlayIgnoreTimeScale("Effect/eat");
        else Toast.Show(WordResources.GetWord("dialog_eat_full"), 2);
        Show("");
        Menu.INSTANCE?.RefreshAll();
        if (Profile.Energy >= Profile.EnergyMax) Box.Accept();
    }

    void GoBuy()
    {
        AudioManager.INSTANCE.PlayIgnoreTimeScale("Effect/error");
        // Without an offer screen the box stays open, and the error sound is the only answer.
        if (MenuScreens.Find("energy-offer") == null) return;
        Box.Close();
        Menu.INSTANCE?.Go("energy-offer");
    }
}

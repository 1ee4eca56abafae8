/*
 * Builds one state for each message tag and adds the boxes that have no tag. Show chooses a
 * message that suits the tag and a price the player can pay, then picks the call that the kind of
 * dialog takes.
 */
namespace Linxi.Game;

/// <summary>All dialogs by their tags, and the other boxes.</summary>
sealed class DialogGallery : StateGallery
{
    const string Goods = "cash,12500;gold,300;silver,25;grenade,3;AK47,AK47;texture,AK47;energypackS,2";

    /// <summary>
    /// The tag states come from MessageBox.Tags, so a tag added there gets its state by itself; a
    /// duplicate tag would throw. The shortfall state asks for 24 silver more than is held, so it
    /// falls short at any balance.
    /// </summary>
    public override Dictionary<string, Action> States { get; } = new(
        MessageBox.Tags.Select(tag => KeyValuePair.Create<string, Action>($"dialog{tag}", () => Show(tag))))
    {
        ["reward"] = () => RewardBox.Tell(Goods),
        ["quit"] = AndroidExitBox.Show,
        ["name"] = PlayerName.Ask,
        ["toast"] = () => Toast.Show(WordResources.GetWord("settings_name_bad"), 2),
        ["progress"] = () => ProgressDialog.Show(WordResources.GetWord("settings"), ""),
        ["shortfall"] = () => MessageBox.ShowShortfall(new(MoneyType.Silver, Profile.Silver + 24)),
        ["advance"] = () => AdvanceMessage.Show(CommonTools.FormatTime(90), priority: 0),
    };

    static void Show(int tag)
    {
        string message = tag switch
        {
            MessageBox.TAG_REWARD or MessageBox.TAG_NEW_COMER_REWARD => Goods,
            MessageBox.TAG_OPPOVIVO_CONFIRM => "3",
            MessageBox.TAG_NOT_ENOUGH_MONEY or MessageBox.TAG_NOT_ENOUGH_MONEY_AND_BUY => "",
            MessageBox.TAG_EQUIP_ITEM or MessageBox.TAG_BUY_ITEM or MessageBox.TAG_BUY_IN_CAP => "inject",
            MessageBox.TAG_SIMPLE_MESSAGE or MessageBox.TAG_ADVANCE_MESSAGE => WordResources.GetWord("settings_name_bad"),
            _ => "AK47",
        };
        // Never more than the gold held: with 10 gold the price is 10, with 300 it is 24.
        var price = new Price(MoneyType.Gold, Math.Min(Profile.Gold, 24));
        if (tag == MessageBox.TAG_UPGRADE_GUN_END) MessageBox.ShowUpgraded([.. GunPart.Of("AK47")]);
        else if (MessageBox.IsPurchase(tag)) MessageBox.Show(tag, new Deal(price, () => true, () => { }), message);
        else MessageBox.Show(tag, price.Money, 24, message, onOk: () => { });
    }
}

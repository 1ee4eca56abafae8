/*
 * Finds the store pack for the amount missing in Box.Price, without using detail, and shows its
 * picture, content and price.
 */
namespace Linxi.Game;

/// <summary>The pack of coins or gems that covers what the player lacks.</summary>
public sealed class MessageBoxNoMoney : BoxPanel
{
    public Image iconSprite;
    public Label iconNumber, priceLabel;

    /// <summary>
    /// The names of the two enums don't line up: MoneyType.Gold is looked up as CurrencyType.Gem,
    /// and other money as CurrencyType.Gold.
    /// </summary>
    public static StoreEntry PackFor(MoneyType money, int missing) => money == MoneyType.Gold
        ? StoreEntry.Gold(CurrencyDatas.GetCurrencyForSomeMoney(CurrencyType.Gem, missing).index)
        : StoreEntry.Cash(CurrencyDatas.GetCurrencyForSomeMoney(CurrencyType.Gold, missing).index);

    public override void Show(string detail)
    {
        var pack = PackFor(Box.Price.Money, Box.Price.Amount);
        // First throws if the pack's reward holds no money.
        var (money, amount) = RewardBox.MoneyIn(pack.Reward).First();
        iconSprite.Texture = Assets.Get<Texture>(pack.Picture);
        iconNumber.Text = new Price(money, amount).Text;
        priceLabel.Text = Till.PriceText(pack.Price);
    }
}

namespace Linxi.Game;

/// <summary>The pack of coins or gems that covers what the player lacks.</summary>
public sealed class MessageBoxNoMoney : BoxPanel
{
    public Image iconSprite;
    public Label iconNumber, priceLabel;

    /// <param name="detail">Such as "gold,24".</param>
    public override void Show(string detail)
    {
        var lack = RewardItem.Parse(detail).First();
        var money = Enum.Parse<MoneyType>(lack.Kind, ignoreCase: true);
        var type = money == MoneyType.Gold ? CurrencyType.Gem : CurrencyType.Gold;
        var pack = CurrencyDatas.GetCurrencyForSomeMoney(type, lack.Amount ?? 0);
        iconSprite.Texture = Assets.Get<Texture>($"UI/Goods/{lack.Kind}_{pack.index + 1}");
        iconNumber.Text = new Price(money, pack.amount).Text;
        priceLabel.Text = $"¥{pack.price}";
    }
}

namespace Linxi.Game;

/// <summary>Coins that were found.</summary>
public sealed class GameMenuAddCoinEffect : HudPopUp
{
    const int CashPerCoin = 15, FewestCoins = 2, MostCoins = 20;

    public Label label;

    /// <param name="isAdd">False when the caller has paid them already.</param>
    public static void Show(int count, bool isAdd)
    {
        if (isAdd) Profile.UpdateCash(count);
        if (Open<GameMenuAddCoinEffect>("UI/GameAddCoin", new(120, 0)) is not { } gain) return;
        gain.label.Text = $"+{count}";
        GameUIGoldBoomEffect.Show(gain.Owner.Parent!, Math.Clamp(count / CashPerCoin, FewestCoins, MostCoins), Vector3.Zero);
    }
}

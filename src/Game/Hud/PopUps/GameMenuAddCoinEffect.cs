namespace Linxi.Game;

/// <summary>Pop-up for collected coins.</summary>
public sealed class GameMenuAddCoinEffect : HudPopUp
{
    const int CashPerCoin = 15, MinCoins = 2, MaxCoins = 20;

    public Label label;

    /// <param name="isAdd">False if the caller has paid the coins already.</param>
    public static void Show(int count, bool isAdd)
    {
        if (isAdd) Profile.UpdateCash(count);
        if (Open<GameMenuAddCoinEffect>("UI/GameAddCoin", new(120, 0)) is not { } gain) return;
        gain.label.Text = $"+{count}";
        GameUIGoldBoomEffect.Show(gain.Owner.Parent, Math.Clamp(count / CashPerCoin, MinCoins, MaxCoins), Vector3.Zero);
    }
}

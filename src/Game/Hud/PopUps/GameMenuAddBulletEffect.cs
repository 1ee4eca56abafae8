namespace Linxi.Game;

/// <summary>Pop-up for collected ammunition.</summary>
public sealed class GameMenuAddBulletEffect : HudPopUp
{
    public Label label;

    /// <param name="isAdd">False if the caller has added the bullets already.</param>
    public static void Show(int count, bool isAdd)
    {
        if (isAdd) GameWeapon.Current?.currentBullet += count;
        Open<GameMenuAddBulletEffect>("UI/GameAddBullet", new(120, 50), MedalSound)?.label.Text = $"+{count}";
    }
}

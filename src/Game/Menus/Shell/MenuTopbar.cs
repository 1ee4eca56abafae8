/*
 * Copies the profile's values into labels and bars. Refresh updates them all, with money counting
 * towards its new amount, while Step only redraws the energy bar as energy recovers.
 */
namespace Linxi.Game;

/// <summary>The bar above every page: the way back, money, energy and level.</summary>
public sealed class MenuTopbar : Component
{
    const float CountSeconds = 0.6f;

    public SceneObject backBtn;
    public Label cashLabel, goldLabel, silverLabel;
    public MenuEnergyBar energyBar;
    public Label levelLabel;
    public Bar expBar;

    public void SetPage(bool hasBack) => backBtn.Active = hasBack;

    public void BackClick() => Menu.INSTANCE?.BackClick();

    public void Refresh()
    {
        Count(cashLabel, Profile.Cash);
        Count(goldLabel, Profile.Gold);
        Count(silverLabel, Profile.Silver);
        energyBar.SetCurrent(Profile.Energy);
        levelLabel.Text = WordResources.Format("menu_level", CommonTools.GetLevel(Profile.Exp));
        expBar.Value = CommonTools.GetLevelPercent(Profile.Exp);
    }

    protected override void Step()
    {
        // Recovery isn't updated until the profile is loaded, and the bar is only set when the
        // update returns true.
        if (Profile.isLoaded && EnergyRecovery.Update()) energyBar.SetCurrent(Profile.Energy);
    }

    /// <summary>Counts up or down from the number that the label shows.</summary>
    static void Count(Label label, int amount)
    {
        // A text that isn't a number, such as an empty label, gives no start for a count, so the
        // amount appears at once.
        if (!int.TryParse(label.Text, out int shown))
        {
            label.Text = $"{amount}";
            return;
        }
        if (shown == amount) return;
        // From 100 to 250, the label takes 0.6 seconds.
        var tween = UITweener.Begin<TweenLabelNumber>(label.Owner, CountSeconds);
        (tween.from, tween.to) = (shown, amount);
    }
}

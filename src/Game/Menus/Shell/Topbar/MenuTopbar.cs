namespace Linxi.Game;

/// <summary>The bar above every page: the way back, level, energy and money.</summary>
public sealed class MenuTopbar : Component
{
    const float Gap = 20, Padding = 14;

    public SceneObject backBtn;
    public SlidingBar purse;
    public Sprite plate, rule;
    public MenuCounter cash, gold, silver;
    public MenuEnergyBar energyBar;
    public Label levelLabel;
    public Bar expBar;

    /// <summary>From the left to the right.</summary>
    public List<TopbarPart> parts = [];

    public MenuCounter? Counter(MoneyType money) => money switch
    {
        MoneyType.Cash => cash,
        MoneyType.Gold => gold,
        MoneyType.Silver => silver,
        _ => null,
    };

    public void SetPage(bool hasBack)
    {
        backBtn.Active = hasBack;
        purse.Show();
    }

    /// <summary>Until the next page opens.</summary>
    public void Hide() => purse.Hide();

    public void BackClick() => Menu.INSTANCE?.BackClick();

    public void Refresh()
    {
        cash.Show(Profile.Cash);
        gold.Show(Profile.Gold);
        silver.Show(Profile.Silver);
        energyBar.SetCurrent(Profile.Energy);
        levelLabel.Text = WordResources.Format("menu_level", CommonTools.GetLevel(Profile.Exp));
        expBar.Value = CommonTools.GetLevelPercent(Profile.Exp);
        Arrange();
    }

    protected override void Step()
    {
        if (Profile.isLoaded && EnergyRecovery.Update()) energyBar.SetCurrent(Profile.Energy);
    }

    void Arrange()
    {
        float width = parts.Sum(part => part.Width + Gap) - Gap;
        float x = -Padding - width;
        foreach (var part in parts)
        {
            part.Place(x);
            x += part.Width + Gap;
        }
        plate.Size = plate.Size with { X = width + 2 * Padding };
        rule.Size = rule.Size with { X = plate.Size.X };
    }
}

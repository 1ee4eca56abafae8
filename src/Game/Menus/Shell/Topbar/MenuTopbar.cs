namespace Linxi.Game;

/// <summary>The bar above every page: the way back, level, energy and money.</summary>
public sealed class MenuTopbar : Component
{
    const float Gap = 20, Padding = 14, Margin = 20;

    /// <summary>The widths of the back button, of the two buttons for deals, and of the captions beside these.</summary>
    const float BackWidth = 56, DealsWidth = 132, PackCaptionWidth = 142, CardCaptionWidth = 88;

    // From the middle of the month card's button to the next one, and to its own caption.
    const float ButtonGap = 60;
    const int SizeBeside = 16, SizeBelow = 13;
    static readonly Vector2 beside = new(30, 0), below = new(0, -30);

    public SceneObject backBtn;
    public SlidingBar purse, deals;
    public MenuTopbarPack pack;
    public Sprite plate, rule;
    public MenuCounter cash, gold, silver;
    public MenuEnergyBar energyBar;
    public Label levelLabel, cardLabel, packLabel;
    public Bar expBar;

    /// <summary>The parts, from left to right.</summary>
    public List<TopbarPart> parts = [];

    float arrangedFor;

    /// <summary>The point to which goods without a counter fly.</summary>
    public Vector3 Bag => plate.Owner.ToWorld(new(plate.Rect.Center, 0));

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
        deals.Owner.Parent!.LocalPosition = new(hasBack ? BackWidth : 0, 0, 0);
        purse.Show();
        deals.Show();
    }

    /// <summary>Hides the bar until the next page opens.</summary>
    public void Hide()
    {
        purse.Hide();
        deals.Hide();
    }

    public void BackClick() => Menu.INSTANCE?.BackClick();

    public void Refresh()
    {
        cash.Show(Profile.Cash - Hidden(MoneyType.Cash));
        gold.Show(Profile.Gold - Hidden(MoneyType.Gold));
        silver.Show(Profile.Silver - Hidden(MoneyType.Silver));
        energyBar.SetCurrent(Profile.Energy);
        levelLabel.Text = WordResources.Format("menu_level", CommonTools.GetLevel(Profile.Exp));
        expBar.Value = CommonTools.GetLevelPercent(Profile.Exp);
        Arrange();
    }

    protected override void Step()
    {
        if (Profile.isLoaded && EnergyRecovery.Update()) energyBar.SetCurrent(Profile.Energy);
        if (arrangedFor != UICamera.Width) Arrange();
    }

    /// <summary>The money of a prize for which the slot machine's reels are still turning.</summary>
    static int Hidden(MoneyType money) =>
        RewardBox.MoneyIn(GrantedRewards.Hidden).Where(part => part.Money == money).Sum(part => part.Amount);

    void Arrange()
    {
        arrangedFor = UICamera.Width;
        float room = UICamera.Width - Margin - 2 * Padding - BackWidth - DealsWidth;

        // In a narrow window, the level makes room for the deals, whose captions then stand below them.
        parts[0].Owner.Active = parts.Sum(part => part.Width + Gap) - Gap <= room;
        var shown = parts.FindAll(part => part.Owner.Active);
        float width = shown.Sum(part => part.Width + Gap) - Gap;
        ArrangeDeals(room - width);

        float x = -Padding - width;
        foreach (var part in shown)
        {
            part.Place(x);
            x += part.Width + Gap;
        }
        plate.Size = plate.Size with { X = width + 2 * Padding };
        rule.Size = rule.Size with { X = plate.Size.X };
    }

    void ArrangeDeals(float room)
    {
        bool isCardWide = room >= PackCaptionWidth + CardCaptionWidth;
        cardLabel.Size = isCardWide ? SizeBeside : SizeBelow;
        cardLabel.Pivot = isCardWide ? Side.Left : Side.Center;
        cardLabel.Owner.LocalPosition = new(isCardWide ? beside : below, 0);
        pack.Owner.LocalPosition = new(ButtonGap + (isCardWide ? CardCaptionWidth : 0), 0, 0);
        pack.texts.Active = room >= PackCaptionWidth;
        packLabel.Owner.Active = !pack.texts.Active;
    }
}

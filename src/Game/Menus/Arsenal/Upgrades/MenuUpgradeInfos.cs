namespace Linxi.Game;

/// <summary>The state of the chosen part: what its next level costs, how long it takes, or that it can be collected.</summary>
public sealed class MenuUpgradeInfos : Component
{
    /// <summary>The time for which clicks are ignored after a deal, as another price then appears under the cursor.</summary>
    const float RestSeconds = 0.3f;

    public Label titleLabel, partLabel, noteLabel;
    public MenuUpgradeStars upgradeStars;
    public ActionButton mainButton, sideButton, finishButton;

    GunPart? chosen;
    int secondsShown;

    /// <summary>The button that the state calls for; null without one.</summary>
    public ActionButton? FirstButton => finishButton.IsShown ? finishButton : mainButton.IsShown ? mainButton : null;

    public void Show(string gun, GunPart? part)
    {
        chosen = part;
        titleLabel.Text = gun.ToUpperInvariant();
        partLabel.Text = WordResources.GetWord(part is { } named ? $"part_{named.Type}" : "upgrade_choose");
        upgradeStars.SetStars(part is { } known ? known.Level + 1 : 0);
        mainButton.Clear();
        sideButton.Clear();
        finishButton.Clear();
        noteLabel.Text = "";
        secondsShown = 0;
        if (part is not { } shown) ShowEquip(gun);
        else if (shown.Status == PartStatus.Idle) ShowPrices(shown);
        else if (shown.Status == PartStatus.Running) ShowWait(shown);
        else if (shown.Status == PartStatus.Ready) mainButton.Show("upgrade_collect", () => Collect(shown));
        else noteLabel.Text = WordResources.GetWord("upgrade_all");
    }

    protected override void Step()
    {
        if (chosen is not { } part || secondsShown == 0 || part.SecondsLeft == secondsShown) return;
        if (part.Status == PartStatus.Running) ShowWait(part);
        else Menu.INSTANCE!.RefreshAll();
    }

    void ShowEquip(string gun)
    {
        if (Profile.IsEquipped(gun)) noteLabel.Text = WordResources.GetWord("arsenal_equiped");
        else
        {
            mainButton.Show("arsenal_equip",
                () => MessageBox.Show(MessageBox.TAG_EQUIP_WEAPON, message: gun, onOk: () => Menu.INSTANCE?.RefreshAll()));
        }
    }

    void ShowPrices(GunPart part)
    {
        int seconds = (int)MathF.Round(part.Next!.upgradeTime);
        var (coins, gems) = (part.Buy(GunDeals.Coins(part.Gun)), part.Buy(MoneyType.Gold));
        if (coins == null) mainButton.ShowPrice(gems!.Price, () => Accept(part, gems), "arsenal_upgrade");
        else
        {
            noteLabel.Text = seconds > 0 ? $"[@icon_clock] {CommonTools.FormatTime(seconds)}" : WordResources.GetWord("28007");
            mainButton.ShowPrice(coins.Price, () => Accept(part, coins), "arsenal_upgrade");
            if (gems != null) sideButton.ShowPrice(gems.Price, () => Accept(part, gems), seconds > 0 ? "28007" : "");
        }
    }

    void ShowWait(GunPart part)
    {
        secondsShown = part.SecondsLeft;
        int price = part.FinishPrice;
        noteLabel.Text = $"[@icon_clock] {CommonTools.FormatTime(secondsShown)}";
        finishButton.ShowPrice(new(MoneyType.Gold, price), () => Finish(part, price), "upgrade_finish");
    }

    void Collect(GunPart part)
    {
        if (!part.Collect()) return;
        Menu.INSTANCE!.RefreshAll();
        End(part, isNewLevel: true);
    }

    void Finish(GunPart part, int shown)
    {
        if (part.Finish(shown) is { } deal)
            Accept(part, deal, () => RecordUtil.recordEvent("UPGRADE_FINISH_BY_GOLD", deal.Price.Amount));
    }

    /// <summary>Makes the deal. By key, it asks before spending gems, as Enter might be held down.</summary>
    void Accept(GunPart part, Deal deal, Action? then = null)
    {
        int level = part.Level;
        bool isGems = deal.Price.Money == MoneyType.Gold, takesTime = !isGems && part.Next!.upgradeTime > 0;
        if (isGems && ActionButton.IsByKey)
            MessageBox.Show(MessageBox.TAG_UPGRADE_BY_GOLD, deal, part.Gun, onOk: Made);
        else if (MessageBox.Make(deal, into: takesTime ? finishButton.Owner : null)) Made();

        void Made()
        {
            then?.Invoke();
            End(part, isNewLevel: part.Level > level);
        }
    }

    void End(GunPart part, bool isNewLevel)
    {
        foreach (var button in new[] { mainButton, sideButton, finishButton })
            button.Rest(RestSeconds);
        if (isNewLevel) Owner.GetAbove<MenuUpgrade>()!.LevelUp(part);
    }
}

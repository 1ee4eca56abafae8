/*
 * Show picks the weapon and starts its view, Refresh fills in texts and price, and Buy passes a
 * deal to a message box that leads on to the weapon's page. Leaving by BackClick takes a
 * confirmation first. IsDue, the price and the purchase share Cut, so they must change together.
 */
namespace Linxi.Game;

/// <summary>Offers the weapon of the daily challenge after it, at a lower price and for today only.</summary>
[MenuScreen(1003, "daily-offer")]
public sealed class MenuDailyWeaponOffer : MenuPopup
{
    public const decimal Cut = 0.2m;

    public GunView view;
    public Label nameLabel, price1Label, cutoffLabel, blockLabel, powerLabel;
    public ActionButton buyButton;

    string weaponName = "";
    bool hasAsked;

    /// <summary>Whether today's weapon is for sale to this player.</summary>
    public static bool IsDue => GunDeals.Buy(DailyChallenge.Weapon, MoneyType.Gold, Cut) != null;

    public override void Show()
    {
        // Kept for as long as the offer is open, so that texts, price and purchase all concern the
        // same weapon.
        weaponName = DailyChallenge.Weapon;
        hasAsked = false;
        view.Show(weaponName, ProfileGunData.BestSkin);
        base.Show();
    }

    public override void Refresh()
    {
        nameLabel.Text = weaponName.ToUpperInvariant();
        cutoffLabel.Text = Discount.Text(1 - Cut);
        blockLabel.Text = WordResources.Format("arsenal_tier", ProfileGunConfigs.GetTier(weaponName));
        powerLabel.Text = $"{StyleSheet.Tag("accent")}{WordResources.GetWord("arsenal_offer_power")}[-]  "
            + ProfileGunData.GetScore(weaponName, GunLevels.Bare)
            + $"{StyleSheet.Tag("dim")} / {ProfileGunData.GetScore(weaponName, GunLevels.Full)}";
        // The price without the cut, for comparison with the one on the button.
        price1Label.Text = WordResources.Format("arsenal_instead", GunDeals.PriceOf(weaponName, MoneyType.Gold)?.Text);
        if (GunDeals.PriceOf(weaponName, MoneyType.Gold, Cut) is { } price) buyButton.ShowPrice(price, Buy, "arsenal_buy");
    }

    /// <summary>Asks once whether the player really wants to let the offer go.</summary>
    public override void BackClick()
    {
        // The first call asks and the next one closes. OK in the question goes straight to
        // CloseClick, so it doesn't ask again.
        if (hasAsked)
        {
            CloseClick();
            return;
        }
        hasAsked = true;
        AudioManager.INSTANCE.Play("UI/button2");
        MessageBox.Show(MessageBox.TAG_CANCEL_WEAPON_DAILY_OFFER, message: weaponName, onOk: CloseClick);
    }

    void Buy()
    {
        // The deal is requested anew at the click; if there is none by then, the offer stays open.
        if (GunDeals.Buy(weaponName, MoneyType.Gold, Cut) is not { } deal) return;
        string route = $"gun:{weaponName}";
        MessageBox.Show(MessageBox.TAG_BUY_WEAPON_DAILY_OFFER, deal, weaponName, onOk: () => Menu.INSTANCE?.Go(route));
    }
}

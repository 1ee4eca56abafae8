namespace Linxi.Game;

/// <summary>Thanks for a good rating, and leads to the game's page in the store if this edition has one.</summary>
[MenuScreen(1014, "rate")]
public sealed class MenuRate : MenuPopup
{
    public Label textLabel;
    public Button rateButton;

    static string Page => ChinaConfigure.data.storePage;

    public override void Refresh()
    {
        bool hasPage = PageBox.IsPage(Page);
        textLabel.Text = WordResources.GetWord(hasPage ? "rate_thanks_page" : "rate_thanks_text");
        rateButton.Label!.Text = WordResources.GetWord(hasPage ? "rate_page" : "box_ok");
    }

    public void RateClick()
    {
        CloseClick();
        PageBox.Show(Page);
    }
}

namespace Linxi.Game;

/// <summary>Opens a web page in the player's browser, if the player agrees.</summary>
public static class PageBox
{
    public static bool IsPage(string address) =>
        Uri.TryCreate(address, UriKind.Absolute, out var page) && page.Scheme is "http" or "https";

    /// <returns>False when the address is no web page.</returns>
    public static bool Show(string address)
    {
        if (!IsPage(address)) return false;
        string page = new Uri(address).AbsoluteUri;
        new Box
        {
            Title = WordResources.GetWord("box_page"),
            Picture = "icon_globe",
            Text = page,
            Ok = WordResources.GetWord("box_open"),
            Cancel = WordResources.GetWord("box_cancel"),
            Accepted = () =>
            {
                if (IPlatform.Current?.Open(page) != true) Box.Tell("box_page_failed");
            },
        }.Show();
        return true;
    }
}

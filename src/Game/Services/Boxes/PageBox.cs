namespace Linxi.Game;

/// <summary>Opens a web page in the player's browser, if the player agrees.</summary>
public static class PageBox
{
    /// <returns>False when that is no address of a page.</returns>
    public static bool Show(string address)
    {
        if (!Uri.TryCreate(address, UriKind.Absolute, out var page) || page.Scheme is not ("http" or "https")) return false;
        new Box
        {
            Title = WordResources.GetWord("box_page"),
            Text = page.AbsoluteUri,
            Ok = WordResources.GetWord("box_open"),
            Cancel = WordResources.GetWord("box_cancel"),
            Accepted = () =>
            {
                if (IPlatform.Current?.Open(page.AbsoluteUri) != true) Box.Tell("box_page_failed");
            },
        }.Show();
        return true;
    }
}

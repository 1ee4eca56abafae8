namespace Linxi.Game;

/// <summary>
/// Asks the server for the oldest version that it still supports. Players of an older one can only update or quit.
/// </summary>
public sealed class MenuVersionChecker : Component
{
    const float Interval = 60;

    double lastCheckTime = double.NegativeInfinity;
    bool isTooOld;

    /// <summary>Shows the dialog, which returns after every answer that doesn't end the game.</summary>
    public void Show()
    {
        string quit = WordResources.GetWord("menu_quit");
        bool hasPage = PageBox.IsPage(ChinaConfigure.data.storePage);
        new Box
        {
            Title = WordResources.GetWord("version_old"),
            Text = WordResources.GetWord("version_old_text"),
            Picture = "icon_reload",
            Ok = hasPage ? WordResources.GetWord("version_update") : quit,
            Cancel = hasPage ? quit : "",
            Accepted = hasPage ? UpdateClick : QuitClick,
            Cancelled = QuitClick,
        }.Show();
    }

    void UpdateClick()
    {
        PageBox.Show(ChinaConfigure.data.storePage);
        Show();
    }

    void QuitClick()
    {
        AndroidExitBox.Show();
        Show();
    }

    protected override void Step()
    {
        if (isTooOld || Time.Real - lastCheckTime < Interval) return;
        lastCheckTime = Time.Real;
        WebTextRequest.Request(WebURLUtil.Switch("lowest_version"), RequestVersionEnd, RequestVersionFailed);
    }

    void RequestVersionEnd(WebTextRequest request)
    {
        if (!int.TryParse(request.text.Trim(), out int lowest)) Log.Warning("The lowest version cannot be read");
        if (IsDestroyed || lowest <= Constants.VERSION_CODE) return;
        isTooOld = true;
        Show();
    }

    static void RequestVersionFailed(WebTextRequest request) => Log.Info($"The lowest version is unknown: {request.error}");
}

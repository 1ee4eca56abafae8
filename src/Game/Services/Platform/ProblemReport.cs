namespace Linxi.Game;

/// <summary>Tells what to pass on when something is wrong, in an edition without an address for it.</summary>
public static class ProblemReport
{
    public static void Tell()
    {
        string folder = Preferences.Folder;
        new Box
        {
            Title = WordResources.GetWord("report"),
            Text = WordResources.Format("report_text", ChinaConfigure.GameName, ChinaConfigure.VersionName, Log.FileName,
                Preferences.FileName, folder),
            Picture = "icon_mail",
            Ok = folder == "" ? "" : WordResources.GetWord("report_open"),
            Cancel = WordResources.GetWord("box_close"),
            Accepted = () => Open(folder),
        }.Show();
    }

    static void Open(string folder)
    {
        if (IPlatform.Current?.Open(new Uri(folder).AbsoluteUri) != true) Clipboard.Copy(folder);
    }
}

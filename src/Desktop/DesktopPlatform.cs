using Linxi.Game;

namespace Linxi.Desktop;

/// <summary>The desktop's implementation of the platform. Without a save folder nothing is recorded.</summary>
public sealed class DesktopPlatform(GameWindow? window, string? saveFolder) : IPlatform
{
    const string Record = "RECORD,", Share = "CLICK,SHARE,";
    const int MaxLogLength = 1 << 20;

    readonly RollingFile? records = saveFolder == null ? null : new(saveFolder, "records.log", MaxLogLength);
    readonly PictureFolder? pictures = saveFolder == null ? null : new(saveFolder);

    public bool isAdReady => true;

    public void RecieveCode(Umessage message)
    {
        string data = message.GetData;
        if (data.StartsWith(Record)) records?.Append($"{Clock.Utc:s}Z {data[Record.Length..]}");
        else if (data == "CLICK,SHOW_BANNER") HouseSlideAd.Show();
        else if (data == "CLICK,HIDE_BANNER") HouseSlideAd.Hide();
        else if (data == "CLICK,SHOW_INTERSTITIAL") GameAdShow.Announce();
        else if (data == "CLICK,EXIT" && !HouseExitDialogAd.Open()) message.Action("");
        else if (data == "CLICK,MOREGAME") PageBox.Show(ChinaConfigure.data.storePage);
        else if (data.StartsWith("WATCHVIDEO,") || data == "CLICK,OPPOVIVO_ADSHOW") VideoView.Play(message);
        else if (data.StartsWith(Share)) Keep(message, data[Share.Length..]);
    }

    public bool Open(string address) => window != null && GameWindow.OpenAddress(address);

    public bool Copy(string text) => window != null && GameWindow.CopyText(text);

    public void Remind(string? reason)
    {
        window?.Title = reason == null ? DesktopGame.Title : $"{reason} - {DesktopGame.Title}";
        if (reason != null) window?.AskForAttention();
    }

    /// <summary>
    /// Keeps a copy of a shared picture for the player. It counts as shared, as a desktop has no sharing service.
    /// </summary>
    void Keep(Umessage message, string file)
    {
        if (pictures?.Keep(file) is { } copy)
        {
            SharedPicture.Tell(copy);
            message.SuccessFunction(copy);
        }
        else message.FailedFunction(file);
    }
}

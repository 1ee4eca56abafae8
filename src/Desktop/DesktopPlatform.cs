using Linxi.Game;

namespace Linxi.Desktop;

/// <summary>What a desktop answers to the game. Without a save folder nothing is recorded.</summary>
public sealed class DesktopPlatform(GameWindow? window, string? saveFolder) : IPlatform
{
    const string Record = "RECORD,";

    readonly RecordLog? records = saveFolder == null ? null : new(saveFolder);

    public void RecieveCode(Umessage message)
    {
        string data = message.GetData;
        if (data.StartsWith(Record)) records?.Add(data[Record.Length..]);
        else if (data == "CLICK,EXIT") message.Action("");
        else if (data == "CLICK,MOREGAME") PageBox.Show(ChinaConfigure.data.storePage);
        else if (data.StartsWith("CLICK,SHARE,") || data.StartsWith("WATCHVIDEO,")) message.FailedFunction(data.Split(',')[^1]);
    }

    public bool Open(string address) => window != null && GameWindow.OpenAddress(address);

    public void Remind(string? reason)
    {
        window?.Title = reason == null ? DesktopGame.Title : $"{reason} - {DesktopGame.Title}";
        if (reason != null) window?.AskForAttention();
    }
}

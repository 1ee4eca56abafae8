using System.Text;

namespace Linxi.Game;

/// <summary>Small trials of encodings, of the game server and of old saves. Each logs its result.</summary>
public static class TestMethods
{
    const string Text = "林溪守夜人";

    public static void TestEncoding() => DebugUI.Log($"{Text} {Convert.ToHexString(Encoding.UTF8.GetBytes(Text))}");

    public static void TestGB2312() => DebugUI.Log($"{Text} by way of GB 2312: {GB2312ToUtf8(Text)}");

    public static void TestPost() =>
        Keep(WebTextRequestPost.Request(WebURLUtil.Address(WebURLUtil.MAIN_SERVER, "i?k=test"), Text, Tell, TellError));

    public static void TestRequest() =>
        Keep(WebTextRequest.Request(WebURLUtil.Address(WebURLUtil.MAIN_SERVER, "q?k=test"), Tell, TellError));

    public static void TestLogToServer()
    {
        ServerLog.INSTANCE.LogToServer("TESTTESTTESTTEST", category: 0, type: -1, "This is a test");
        DebugUI.Log("A line waits for the server's log");
    }

    /// <summary>Marks every second achievement as taken, in the format of old saves.</summary>
    public static void TestSetAchievement()
    {
        for (int line = 0; line < OldAchievements.Lines; line++)
            for (int column = 0; column < OldAchievements.Columns; column++)
                Preferences.Set(OldAchievements.Key(line, column), (line + column) % 2);
        DebugUI.Log("Every second achievement is marked as taken");
    }

    /// <summary>Converts a text to GB 2312 and back, which loses rare characters.</summary>
    public static string GB2312ToUtf8(string text)
    {
        Encoding.RegisterProvider(CodePagesEncodingProvider.Instance);
        var old = Encoding.GetEncoding("gb2312");
        return Encoding.UTF8.GetString(Encoding.Convert(old, Encoding.UTF8, old.GetBytes(text)));
    }

    static void Keep(WebTextRequest request) => request.Owner.Survive();

    static void Tell(WebTextRequest request) => DebugUI.Log($"The server answers: {request.text}");

    static void TellError(WebTextRequest request) => DebugUI.Log($"The server fails: {request.error}");
}

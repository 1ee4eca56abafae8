/*
 * Carries text messages to the platform and brings its answers back into the game's step. The
 * static senders build a Umessage and pass it to Call; when the platform answers, the message
 * queues its callback here through AddAnswer, and Step runs it later. The first component created
 * becomes INSTANCE, loads the profile and announces the start; without an instance, answers are
 * dropped.
 */
namespace Linxi.Game;

/// <summary>Sends messages to the platform and delivers its answers.</summary>
public sealed class ActivityMessage : Component
{
    readonly Queue<Action> answers = [];

    public static ActivityMessage? INSTANCE { get => field.Alive(); private set; }

    public static void SendGetRequest(string name, Action<string>? success = null) => Call(new($"GET,{name}", success));

    public static void SendActivityRequest(string eventType) => Call(new($"ACTIVITY,{eventType}"));

    public static void SendClickRequest(string clickType, Action<string>? success = null, Action<string>? failed = null,
        Action<string>? act = null) => Call(new($"CLICK,{clickType}", success, failed, act));

    /// <param name="success">Called with the kind of the reward when the video was watched to its end.</param>
    public static void SendWatchVideoRequest(string fname, Action<string> success) =>
        Call(new($"WATCHVIDEO,{fname}", success, kind => DebugUI.Log($"{kind} failed")));

    public static void Call(Umessage message)
    {
        // The whole text is logged, including the player name in the DATA message.
        DebugUI.Log($"Call message {message.GetData}");
        IPlatform.Current?.RecieveCode(message);
    }

    internal void AddAnswer(Action answer) => answers.Enqueue(answer);

    protected override void Created()
    {
        // A later component leaves the first one in charge and doesn't repeat the startup
        // messages.
        if (INSTANCE != null) return;
        INSTANCE = this;
        // Must come first, since the DATA message below reads experience and name from the
        // profile.
        Profile.LoadAll();
        SendGetRequest("MUSIC", SetSound);
        int area = ProfileStgData.currentBlock + 1, level = CommonTools.GetLevel(Profile.Exp);
        string game = WordResources.GetWord("game_title", WordResources.Fallback);
        SendGetRequest($"DATA,{game},{area},{level},{Profile.userName}");
        SendActivityRequest("START");
    }

    protected override void Step()
    {
        // The count is fixed before the loop, so an answer queued by a callback waits for the next
        // step: with two queued and one added meanwhile, two run and one stays.
        for (int due = answers.Count; due > 0; due--)
            answers.Dequeue()();
        if (Input.Happened(InputKind.Minimised)) SendActivityRequest("PAUSE");
        if (Input.Happened(InputKind.Restored)) SendActivityRequest("RESUME");
    }

    // Some systems have their own sound switch for games.
    static void SetSound(string answer)
    {
        // Any other answer leaves the player's own settings untouched.
        if (answer is not ("0" or "1")) return;
        Profile.musicEnable = Profile.soundEnable = answer == "1";
        Profile.UpdateSettings();
        if (Profile.musicEnable) AudioManager.INSTANCE.PlayBG("Bg/menu");
        else AudioManager.INSTANCE.StopBG();
    }
}

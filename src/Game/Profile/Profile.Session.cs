namespace Linxi.Game;

// Session state, never saved.
public static partial class Profile
{
    public const float RiverCrabDissolveTime = 1;

    static readonly bool[] isActRefreshed = new bool[Constants.LoopActivityIndex + 1];

    /// <summary>The toned-down mode: green blood and substitute objects.</summary>
    public static bool isRiverCrab;
    public static bool isNoBlood;
    public static bool isControlledPlayVideo;
    public static bool isSignupPhoneShow;
    public static DateTime lastWatchSplashTime = new(1990, 1, 1);

    /// <summary>The suffix of the blood effects' template paths.</summary>
    public static string RiverCrabString => isRiverCrab ? "_green" : "";

    public static void SetActRefresh(int activity, bool tag)
    {
        if (activity >= 0) isActRefreshed[Constants.GetActivityId(activity)] = tag;
    }

    public static bool GetActRefresh(int activity) => activity >= 0 && isActRefreshed[Constants.GetActivityId(activity)];
}

namespace Linxi.Game;

// Session state, never saved.
public static partial class Profile
{
    public const float RiverCrabDissolveTime = 1;

    /// <summary>The toned-down mode: green blood and substitute objects.</summary>
    public static bool isRiverCrab;
    public static bool isNoBlood;
    public static ref bool isControlledPlayVideo => ref Constants.isControlledPlayVideo;
    public static bool isSignupPhoneShow;
    public static DateTime lastWatchSplashTime = new(1990, 1, 1);

    /// <summary>The suffix of the blood effects' template paths.</summary>
    public static string RiverCrabString => isRiverCrab ? "_green" : "";
}

namespace Linxi.Game;

// The check at startup, and the platform's own login.
public sealed partial class RealNameController
{
    const float SecondsBetweenPolls = 0.3f;

    // A year before this one comes from a clock that was reset, by which everybody would be a child.
    const int EarliestYear = 2021;

    /// <summary>Continues the startup once the player may enter.</summary>
    Action? splashSuccessAct;
    bool canUpdateCheck;
    double loginTimer;

    static int Year => Math.Max(ServerClock.Now.Year, EarliestYear);

    static bool IsAdult => Year - Profile.bornYear >= AdultAge;

    /// <summary>Checks at startup whether the player may enter.</summary>
    /// <param name="entered">Called once the player may enter; at once in an edition without these rules.</param>
    public static void Enter(Action entered)
    {
        if (INSTANCE is not { } controller || !IsOn)
        {
            entered();
            return;
        }
        controller.splashSuccessAct = entered;
        if (controller.IsReady) controller.CheckEntry();
    }

    void CheckEntry()
    {
        if (splashSuccessAct == null) return;
        if (UseExternalRealName) canUpdateCheck = true;
        else if (LimitFirtEnterRealName) OnSplashLogin();
        else Admit();
    }

    void OnSplashLogin()
    {
        if (Profile.isUserLogin) AdmitAdult();
        else if (Profile.isUserVerifying) Told?.Invoke(Bar("realname_pending"));
        else Asked?.Invoke(new(Ended: OnSplashLogin));
    }

    void AdmitAdult()
    {
        if (IsAdult) Admit();
        else Told?.Invoke(Bar("realname_minor"));
    }

    void Admit()
    {
        var entered = splashSuccessAct;
        splashSuccessAct = null;
        entered?.Invoke();
    }

    /// <summary>
    /// Asks who the player is: with the platform's dialog, whose result the login tells, or with the game's own.
    /// </summary>
    void SignIn()
    {
        if (Constants.hasCustomRealName) ActivityMessage.SendClickRequest("RealName", success: _ => canUpdateCheck = true);
        else Asked?.Invoke(new(Ended: Tell));
    }

    void PollLogin()
    {
        if (!canUpdateCheck || Clock.Uptime - loginTimer < SecondsBetweenPolls) return;
        loginTimer = Clock.Uptime;
        ActivityMessage.SendGetRequest("LOGININFO", ReadLogin);
    }

    /// <param name="answer">"1" and the player's age; another text if he is unknown; empty while there is no answer.</param>
    void ReadLogin(string answer)
    {
        if (answer == "" || !canUpdateCheck) return;
        canUpdateCheck = false;
        if (answer.Split(',') is not ["1", var text, ..] || !int.TryParse(text, out int age))
        {
            Told?.Invoke(Bar("realname_pending"));
            return;
        }
        Profile.isUserLogin = true;
        Profile.bornYear = Year - age;
        Profile.UpdateRealName();
        if (splashSuccessAct != null) AdmitAdult();
    }
}

namespace Linxi.Game;

// Who may enter the game at all, and the platform's own login.
public sealed partial class RealNameController
{
    const float SecondsBetweenPolls = 0.3f;

    // A computer whose clock has been lost says that everybody is a child.
    const int EarliestYear = 2021;

    /// <summary>Goes on with the start, once the player may enter.</summary>
    Action? splashSuccessAct;
    bool canUpdateCheck;
    double loginTimer;

    static int Year => Math.Max(ServerClock.Now.Year, EarliestYear);

    static bool IsAdult => Year - Profile.bornYear >= AdultAge;

    /// <summary>The check of the first screen.</summary>
    /// <param name="entered">Called once the player may go on; at once in an edition without such rules.</param>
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

    /// <summary>By the platform's dialog if it has one, whose result the login tells.</summary>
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

    /// <param name="answer">"1" and the player's age, anything else if he isn't known, or nothing yet.</param>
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

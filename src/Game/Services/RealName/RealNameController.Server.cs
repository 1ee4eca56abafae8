namespace Linxi.Game;

// Loads the rules from the server, and reports logins and logouts.
public sealed partial class RealNameController
{
    const int TicksBetweenAttempts = 5;
    const float EnterTimeout = 5, LeaveTimeout = 1.5f;

    /// <summary>Whether the server has sent its rules, and whether it has answered or failed at all.</summary>
    bool isConfigLoaded, hasLoadConfig;
    int checkCounter;

    /// <summary>The number of answers needed before the rules can be applied: the time, and that to an earlier request.</summary>
    int awaited;

    /// <summary>Whether the server counts the player as logged in.</summary>
    bool isInside;

    bool IsReady => hasLoadConfig && awaited == 0;

    /// <summary>Reports a login or logout to the server.</summary>
    /// <param name="endAct">Called after the server has answered or failed to.</param>
    public static void PostUserData(bool enterGame, Action? endAct)
    {
        if (INSTANCE is not { } controller || !IsOn)
        {
            endAct?.Invoke();
            return;
        }
        controller.isInside = enterGame;
        float timeout = enterGame ? EnterTimeout : LeaveTimeout;
        WebTextRequestPost.Request(BehaviourRecord.Address, BehaviourRecord.Write(enterGame), End, End, timeout).Owner.Survive();

        void End(WebTextRequest request)
        {
            if (request.error != "") Log.Info($"The real-name server wasn't told: {request.error}");
            endAct?.Invoke();
        }
    }

    /// <summary>Quits the game after reporting the logout.</summary>
    public static void ExitGame() => PostUserData(enterGame: false, Engine.Quit);

    // Closing the window leaves no time for another step, but the host waits a little for requests that were sent.
    protected override void Destroyed()
    {
        if (isInside && IsOn)
            Requests.Send(new(BehaviourRecord.Address, BehaviourRecord.Bytes(enterGame: false)) { Timeout = LeaveTimeout });
    }

    void LoadRules() =>
        WebTextRequest.Request(WebURLUtil.Switch("_RealName_"), ReadRules, _ => TakeRules()).Owner.Survive();

    void RetryRules()
    {
        if (!isConfigLoaded && checkCounter++ % TicksBetweenAttempts == 0) LoadRules();
    }

    void ReadRules(WebTextRequest request)
    {
        isConfigLoaded = true;
        string rules = request.text.Trim();
        if (rules.Length is 4 or 5 && rules.All(rule => rule is '0' or '1'))
        {
            (LimitPay, LimitTime) = (rules[0] == '1', rules[1] == '1');
            (LimitPayCheck, LimitRealName) = (rules[2] == '1', rules[3] == '1');
            if (rules.Length == 5) LimitFirtEnterRealName = rules[4] == '1';
        }
        TakeRules();
    }

    void TakeRules()
    {
        if (hasLoadConfig) return;
        hasLoadConfig = true;
        if (IsOn)
        {
            PostUserData(enterGame: true, null);
            awaited = 2;
            TimeData.Load(Answered, Answered);
            RealNameCheck.AskAgain(Answered);
        }
        else CheckEntry();
    }

    void Answered()
    {
        if (--awaited == 0) CheckEntry();
    }
}

namespace Linxi.Game;

/// <summary>
/// Announces each try to the server before it begins, as the server takes one score for each. A waiting score is sent first.
/// </summary>
public static class MissionActStart
{
    const string StartKey = "i?k=cd&para=";

    /// <param name="ended">Called with whether the mission may begin.</param>
    public static void Announce(string actID, Action<bool> ended)
    {
        if (ActScores.INSTANCE.GetScoreData(actID) is not { } waiting)
        {
            Send();
            return;
        }
        ActScores.INSTANCE.ReduceTimeToLive(1);
        ActScores.INSTANCE.Post(waiting, attempts: 1, answer =>
        {
            if (answer == ScoreAnswer.Lost) ended(false);
            else Send();
        });

        void Send() => WebTextRequest.Request(
            WebURLUtil.Address(WebURLUtil.MAIN_SERVER, StartKey, $"{actID}_{Profile.userID}"), End, End).Owner.Survive();

        void End(WebTextRequest reply)
        {
            bool isOpen = reply.text.StartsWith("done");
            if (!isOpen) Log.Warning($"An activity cannot be started: {(reply.error == "" ? "foreign answer" : reply.error)}");
            ended(isOpen);
        }
    }
}

namespace Linxi.Game;

/// <summary>
/// Tells the server of a try before it begins: it takes one score for each. A score that still waits goes first.
/// </summary>
public static class MissionActStart
{
    const string StartKey = "i?k=cd&para=";

    /// <param name="ended">Gets whether the mission may begin.</param>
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

namespace Linxi.Game;

public enum ScoreAnswer
{
    Taken,
    Refused,

    /// <summary>There was no connection, so the score is kept.</summary>
    Lost,
}

/// <summary>The scores that wait to be sent to the server, at most one for each activity. They are saved.</summary>
public sealed class ActScores
{
    const string Record = "ActScore", PostKey = "i?k=uldsc&para=";

    public readonly List<ActScoreData> list = StoredRecord.ReadOrStart(Record, () => new List<ActScoreData>());

    public static ActScores INSTANCE => field ??= new();

    public ActScoreData? GetScoreData(string actID) => list.Find(waiting => waiting.actID == actID);

    /// <summary>Queues a score. Of two for one activity the better one stays.</summary>
    /// <returns>The score that waits now.</returns>
    public ActScoreData AddScore(ActScoreData score)
    {
        Log.Info($"Score Add:{score.actID}");
        int known = list.FindIndex(waiting => waiting.actID == score.actID);
        if (known >= 0 && list[known].score >= score.score) return list[known];
        if (known >= 0) list[known] = score;
        else list.Add(score);
        Save();
        return score;
    }

    public void RemoveScore(ActScoreData score)
    {
        Log.Info($"Score Remove:{score.actID}");
        if (list.Remove(score)) Save();
    }

    /// <summary>Ages the waiting scores, so that one that the server never accepts is dropped after some attempts.</summary>
    public void ReduceTimeToLive(int count)
    {
        Log.Info($"Score Time Reduce:{count}");
        foreach (var waiting in list) waiting.timeToLive -= count;
        list.RemoveAll(waiting => waiting.timeToLive <= 0);
        Save();
    }

    /// <summary>Sends a score. A refusal by the server settles it too.</summary>
    /// <param name="ended">Called once.</param>
    public void Post(ActScoreData score, int attempts, Action<ScoreAnswer> ended)
    {
        string address = WebURLUtil.Address(WebURLUtil.MAIN_SERVER, PostKey, $"{score.actID}_{Profile.userID}");
        WebTextRequestPost.Request(address, $"{Profile.userName}:{score.score}", End, End).Owner.Survive();

        void End(WebTextRequest reply)
        {
            var answer = reply.isRefused ? ScoreAnswer.Refused
                : reply.text.StartsWith("done") ? ScoreAnswer.Taken
                : ScoreAnswer.Lost;
            if (answer == ScoreAnswer.Lost && attempts > 1)
            {
                Post(score, attempts - 1, ended);
                return;
            }
            if (answer != ScoreAnswer.Lost) RemoveScore(score);
            if (answer != ScoreAnswer.Taken) Log.Warning($"The score of an activity is {answer}: {reply.error}");
            ended(answer);
        }
    }

    void Save() => StoredRecord.Save(Record, list);
}

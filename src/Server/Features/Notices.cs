using System.Text.Json;
using System.Text.Json.Serialization;

namespace Linxi.Server;

/// <summary>The notice board: plain notices, festivals, and events that reward what a player pays or spends.</summary>
sealed class Notices(CalendarFolder calendar)
{
    const int RunsForEachId = 10_000;

    readonly List<Notice> notices = calendar.ReadList<Notice>("notices.json");

    /// <summary>
    /// Lists the running notices; the first in the file has the highest priority. The game
    /// remembers by the run's ID which rewards were taken.
    /// </summary>
    public string Read(RequestContext context) => Json.Write(notices.Running(context.Now).Select((running, index) => new
    {
        id = running.Entry.Id * RunsForEachId + running.Run.Number,
        priority = notices.Count - index,
        type = (int)running.Entry.Kind,
        noticeTitle = running.Entry.Title.For(context),
        noticeContent = running.Entry.Text.For(context),
        noticeImage = running.Entry.Picture,
        msg = Message(running.Entry, running.Run),
    }));

    static string Message(Notice notice, Run run) => notice.Kind switch
    {
        NoticeKind.Festival => Json.Write(new { festvalName = notice.Festival, text = "", time = run.ToString(), tag = "" }),
        NoticeKind.Recharge or NoticeKind.Consume => Json.Write(new
        {
            value = notice.Steps.Select(step => new { Amount = step.Amount.ToString(), Reward = step.Reward.Text }),
            text = "",
            tag = "",
            time = run.ToString(),
        }),
        _ => "",
    };
}

/// <summary>The kinds of notice, with the numbers that the game uses.</summary>
enum NoticeKind { Plain = 0, Festival = 1, Recharge = 2, Consume = 3 }

/// <summary>An amount of yuan or gems, and the reward for reaching it.</summary>
sealed record Step(int Amount, Reward Reward);

sealed record Notice(int Id, LocalizedText Title, LocalizedText Text, string Picture = "") : IScheduled, IJsonOnDeserialized
{
    public NoticeKind Kind { get; init; }
    public Schedule? When { get; init; }
    public string Festival { get; init; } = "";
    public List<Step> Steps { get; init; } = [];

    public void OnDeserialized()
    {
        if (Kind != NoticeKind.Plain && When == null) throw new JsonException("an event needs \"when\"");
        if (Kind == NoticeKind.Festival != (Festival != ""))
            throw new JsonException("a festival, and only that, has \"festival\"");
        if (Kind >= NoticeKind.Recharge != Steps.Count > 0)
            throw new JsonException("\"steps\" belong to an event of kind \"recharge\" or \"consume\"");
        int[] amounts = [0, .. Steps.Select(step => step.Amount)];
        if (!amounts.SequenceEqual(amounts.Distinct().Order()))
            throw new JsonException("the amounts of \"steps\" have to rise");
    }
}

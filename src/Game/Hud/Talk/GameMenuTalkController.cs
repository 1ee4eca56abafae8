namespace Linxi.Game;

/// <summary>Shows conversations line by line, and single remarks between them, as speech bubbles that stack upwards.</summary>
public sealed class GameMenuTalkController : Component
{
    readonly List<GameMenuTalkView> talkViews = [];
    readonly Queue<string> lines = [];
    readonly Queue<(Action Handler, long Step)> dueEnds = [];
    GameMenuTalkView? speaking;
    Action? talkEndDelegate;
    string? lastSpeaker;

    /// <summary>The speaker of the last line shown.</summary>
    public string? Speaker => talkViews.Count > 0 ? lastSpeaker : null;

    public bool isConversationEnd => lines.Count == 0;

    /// <summary>
    /// Starts a conversation. The handler is called exactly once, in the step after the last line has appeared or another
    /// conversation has taken this one's place.
    /// </summary>
    public void SetConversation(List<string> contentList, Action? talkEnd = null)
    {
        EndConversation();
        talkEndDelegate = talkEnd;
        foreach (string line in contentList)
            lines.Enqueue(line);
        Talk();
    }

    /// <summary>Shows a single remark, independent of conversations.</summary>
    public void Talk(string sentence) => Say(new TalkLine("", sentence, 0));

    /// <summary>The same, by the hero.</summary>
    public void TalkAsHero(string word) =>
        Say(new TalkLine(WordResources.GetWord("talk_hero"), WordResources.GetWord(word), 0));

    public void OnTalkViewEnd(GameMenuTalkView talkView)
    {
        if (talkView == speaking) Talk();
    }

    public void OnTalkViewDestroy(GameMenuTalkView talkView) => talkViews.Remove(talkView);

    protected override void Step()
    {
        while (dueEnds.TryPeek(out var end) && end.Step < Time.Steps)
            dueEnds.Dequeue().Handler();
    }

    void Talk()
    {
        speaking = lines.TryDequeue(out string? line) ? Say(TalkLine.Parse(line)) : null;
        if (isConversationEnd || speaking == null) EndConversation();
    }

    void EndConversation()
    {
        if (talkEndDelegate != null) dueEnds.Enqueue((talkEndDelegate, Time.Steps));
        talkEndDelegate = null;
        speaking = null;
        lines.Clear();
    }

    GameMenuTalkView? Say(TalkLine line)
    {
        if (GameMenuTalkView.CreateTalkView(Owner) is not { } view) return null;
        float height = view.SetConversation(line.Speaker, line.Sentence, line.Delay);
        foreach (var older in talkViews)
            older.TweenUp(height);
        view.endDelegate = OnTalkViewEnd;
        view.destroyDelegate = OnTalkViewDestroy;
        talkViews.Add(view);
        lastSpeaker = line.Speaker;
        return view;
    }
}

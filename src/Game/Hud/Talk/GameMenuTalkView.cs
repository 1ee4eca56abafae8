namespace Linxi.Game;

/// <summary>One speech bubble. It runs on game time, so slow motion slows a conversation and a pause stops it.</summary>
public sealed class GameMenuTalkView : Component
{
    const float BaseEndDelay = 0.5f, HideDelay = 7, BgBaseHeight = 34, BgAddHeight = 18, Gap = 4, Narrowing = 8;
    const string ClauseEnds = "，。！？；、…”";

    public SceneObject bgTrans;
    public Label label;
    public TweenPosition posTweener;
    public TweenUIPanel panelTweener;

    float timer, endDelay;
    bool isEndInvoked, isHideInvoked, isHided;

    public Action<GameMenuTalkView>? endDelegate { get; set; }
    public Action<GameMenuTalkView>? destroyDelegate { get; set; }

    public static GameMenuTalkView? CreateTalkView(SceneObject parent) =>
        PrefabResources.Get("UI/TalkView")?.Copy(parent).Get<GameMenuTalkView>();

    /// <summary>Shows a line, and returns the height by which older bubbles have to make room.</summary>
    public float SetConversation(string name, string sentence, float delay)
    {
        Owner.Active = true;
        label.Text = name == "" ? sentence : WordResources.Format("talk_line", name, sentence);
        endDelay = delay;
        ShareLines();

        float added = (label.Lines - 1) * BgAddHeight;
        bgTrans.LocalScale = bgTrans.LocalScale with { Y = BgBaseHeight + added };
        Owner.LocalPosition = posTweener.to = new Vector3(0, added, 0);
        panelTweener.Replay();
        return BgBaseHeight + added + Gap;
    }

    /// <summary>Narrows the text until its lines are about equally long, so that no word is left alone on the last.</summary>
    void ShareLines()
    {
        int lines = label.Lines;
        if (lines == 1) return;
        BreakBetweenClauses(lines);
        float width = label.Width;
        while (label.Lines == lines && label.Width > Narrowing)
        {
            width = label.Width;
            label.Width -= Narrowing;
        }
        label.Width = width;
    }

    // Chinese has no spaces, so equally long lines would mostly end within a word.
    void BreakBetweenClauses(int lines)
    {
        string text = label.Text, best = text;
        float width = float.MaxValue;
        for (int i = 1; i < text.Length; i++)
        {
            if (!ClauseEnds.Contains(text[i - 1]) || ClauseEnds.Contains(text[i])) continue;
            label.Text = text.Insert(i, "\n");
            if (label.Lines == lines && label.PrintedSize.X < width) (best, width) = (label.Text, label.PrintedSize.X);
        }
        label.Text = best;
    }

    public void TweenUp(float offsetY)
    {
        // Relative to the current target: a bubble that is pushed twice in quick succession must not overlap the next.
        posTweener.from = Owner.LocalPosition;
        posTweener.to.Y += offsetY;
        posTweener.Replay();
    }

    public void Hide()
    {
        isHideInvoked = true;
        panelTweener.onFinished = _ => HideEnd();
        panelTweener.Play(false);
    }

    public void HideEnd() => isHided = true;

    protected override void Step()
    {
        timer += Time.Delta;
        if (!isEndInvoked && timer >= endDelay + BaseEndDelay)
        {
            isEndInvoked = true;
            endDelegate?.Invoke(this);
        }
        if (!isHideInvoked && timer >= Math.Max(HideDelay, endDelay)) Hide();
        if (!isEndInvoked || !isHided) return;
        destroyDelegate?.Invoke(this);
        Owner.Destroy();
    }
}

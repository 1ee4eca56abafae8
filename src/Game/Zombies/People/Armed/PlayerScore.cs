namespace Linxi.Game;

/// <summary>Shows the name and score of the hero's rival over his head.</summary>
public sealed class PlayerScore : Component
{
    public Label label;

    /// <summary>The tween that replays with each gain.</summary>
    public UITweener? scaleTweener;

    /// <summary>The word key of the rival's name.</summary>
    public string playerName = "";

    public int current { get; private set; }

    public void SetScore(int score)
    {
        current = score;
        label.Text = $"{WordResources.GetWord(playerName)}:{current}";
    }

    public void AddScore(int score)
    {
        SetScore(current + score);
        scaleTweener?.Replay();
    }

    protected override void Created() => SetScore(0);

    protected override void Step()
    {
        int gain = StgZombieBornDealer.actScoreOther - current;
        if (gain != 0) AddScore(gain);
    }
}

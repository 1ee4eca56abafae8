namespace Linxi.Game;

/// <summary>The four reward lines. A letter is drawn as its currency: c coins, g gems, v silver, m caps, s score.</summary>
public sealed class GameMenuEndRewards : Component
{
    public TweenLabelNumber missionCountTweener, killCountTweener, headshotCountTweener, totalCountTweener;
    public Label killsLabel, headshotsLabel;

    public static void CountUp(TweenLabelNumber line, int amount, string letter)
    {
        (line.to, line.suffix) = (amount, letter);
        line.Replay();
    }

    public static void Write(TweenLabelNumber line, string text) => line.cachedLabel.Text = text;

    public void ShowDeeds(MissionTally tally)
    {
        killsLabel.Text = $"× {tally.Kills + tally.SpecialKills}";
        headshotsLabel.Text = $"× {tally.Headshots + tally.SpecialHeadshots}";
    }
}

namespace Linxi.Game;

/// <summary>The four reward lines. In the icon font letters are currencies: c coins, g gems, v silver, m caps, s score.</summary>
public sealed class GameMenuEndRewards : Component
{
    public TweenLabelNumber missionCountTweener, killCountTweener, headshotCountTweener, totalCountTweener;
    public Label killsCaption, killsLabel, headshotsLabel;

    public static void CountUp(TweenLabelNumber line, int amount, string glyph)
    {
        line.to = amount;
        line.suffix = $" {glyph}";
        line.Replay();
    }

    public static string Amount(int amount, string glyph) => $"{amount} {glyph}";

    public static void Write(TweenLabelNumber line, string text) => line.cachedLabel.Text = text;

    /// <summary>Shows the kills, or the score in missions where only that counts.</summary>
    public void ShowCounts(MissionResult result)
    {
        if (MissionRules.IsForScore(result.Kind))
        {
            killsCaption.Word = "29022";
            killsLabel.Text = result.FullScore.ToString();
            return;
        }
        killsLabel.Text = $"× {result.Kills + result.SpecialKills}";
        headshotsLabel.Text = $"× {result.Headshots + result.SpecialHeadshots}";
    }
}

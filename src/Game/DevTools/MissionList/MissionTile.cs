/*
 * Fills its widgets from a MissionChoice that MissionList hands to Show, and keeps it for later
 * clicks and for the goal text. The goal label belongs to the list and is shared by the tiles, so
 * the tile that wrote last decides what it says. Show must come before Step or a click, since both
 * use the stored mission.
 */
namespace Linxi.Game;

/// <summary>A mission in the list: its poster, title, difficulty and reward.</summary>
public sealed class MissionTile : Component
{
    const string Star = "[@icon_star]";
    const float HighlightRate = 12;

    static readonly Color Cleared = new(0.85f, 0.85f, 0.85f), Upcoming = new(0.62f, 0.65f, 0.72f);

    public Image poster;
    public Label numberLabel, titleLabel, starsLabel, rewardLabel;
    public SceneObject clearedObj, nextObj;

    MissionChoice? mission;
    Color normalColor = Color.White;

    Button Button => field ??= Owner.Require<Button>();

    MissionList List => field ??= Owner.GetAbove<MissionList>()!;

    public void Show(MissionChoice choice)
    {
        mission = choice;
        poster.Texture = Assets.Get<Texture>(mission.Config.CardPath);
        poster.Color = normalColor = mission.IsNext ? Color.White : mission.IsCleared ? Cleared : Upcoming;
        numberLabel.Text = $"{mission.Index + 1:00}";
        titleLabel.Word = mission.Config.TitleKey;
        // A hardness of 0 still gives one star, and 2 gives three.
        starsLabel.Text = StyleSheet.Tag("accent") + string.Concat(Enumerable.Repeat(Star, (int)mission.Config.hardness + 1));
        rewardLabel.Text = $"{mission.Reward}c";
        clearedObj.Active = mission.IsCleared;
        nextObj.Active = Button.Default = mission.IsNext;
        // Only the next mission goes on from here: its goal is the text shown before another tile
        // is lit.
        if (!mission.IsNext) return;
        Button.Color = Button.PressedColor;
        ShowGoal();
    }

    public void MissionClick() => List.Play(mission!);

    protected override void Step()
    {
        // Covers a share of the remaining way in each step: with a delta of 1/60 s that is 12/60,
        // or a fifth.
        poster.Color = Color.Lerp(poster.Color, Button.IsLit ? Color.White : normalColor, HighlightRate * Time.RealDelta);
        if (Button.IsLit) ShowGoal();
    }

    protected override void Destroyed() => poster.Texture?.Dispose();

    void ShowGoal() => List.goalLabel.Word = mission!.Config.descriptionkey;
}

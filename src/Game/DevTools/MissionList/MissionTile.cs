namespace Linxi.Game;

/// <summary>One mission in the list: its picture, name, stars and reward.</summary>
public sealed class MissionTile : Component
{
    const string Star = "[@icon_star]";
    const float LightingRate = 12;

    static readonly Color Cleared = new(0.85f, 0.85f, 0.85f), StillAhead = new(0.62f, 0.65f, 0.72f);

    public Image picture;
    public Label numberLabel, titleLabel, starsLabel, rewardLabel;
    public SceneObject clearedObj, nextObj;

    MissionChoice? mission;
    Color restingLight = Color.White;

    Button Button => field ??= Owner.Require<Button>();

    MissionList List => field ??= Owner.GetAbove<MissionList>()!;

    public void Show(MissionChoice choice)
    {
        mission = choice;
        picture.Texture = Assets.Get<Texture>(mission.Config.CardPath);
        picture.Color = restingLight = mission.IsNext ? Color.White : mission.IsCleared ? Cleared : StillAhead;
        numberLabel.Text = $"{mission.Index + 1:00}";
        titleLabel.Word = mission.Config.TitleKey;
        starsLabel.Text = StyleSheet.Tag("accent") + string.Concat(Enumerable.Repeat(Star, (int)mission.Config.hardness + 1));
        rewardLabel.Text = $"{mission.Reward}c";
        clearedObj.Active = mission.IsCleared;
        nextObj.Active = Button.Default = mission.IsNext;
        if (!mission.IsNext) return;
        Button.Color = Button.PressedColor;
        TellGoal();
    }

    public void MissionClick() => List.Play(mission!);

    protected override void Step()
    {
        picture.Color = Color.Lerp(picture.Color, Button.IsLit ? Color.White : restingLight, LightingRate * Time.RealDelta);
        if (Button.IsLit) TellGoal();
    }

    protected override void Destroyed() => picture.Texture?.Dispose();

    void TellGoal() => List.goalLabel.Word = mission!.Config.descriptionkey;
}

namespace Linxi.Game;

/// <summary>One mission in the list: its name, goal, stars and reward.</summary>
public sealed class MissionTile : Component
{
    public Label numberLabel, titleLabel, goalLabel, starsLabel, rewardLabel;
    public SceneObject clearedObj, nextObj;

    public MissionChoice? Mission { get; private set; }

    public void Show(MissionChoice mission)
    {
        Mission = mission;
        numberLabel.Text = $"{mission.Index + 1:00}";
        titleLabel.Word = mission.Name + "_title";
        goalLabel.Word = mission.Config.descriptionkey;
        starsLabel.Text = string.Concat(Enumerable.Repeat("[@icon_star]", (int)mission.Config.hardness + 1));
        rewardLabel.Text = $"{mission.Reward}c";
        clearedObj.Active = mission.IsCleared;
        nextObj.Active = Owner.Require<Button>().Default = mission.IsNext;
    }

    public void MissionClick() => Owner.GetAbove<MissionList>()!.Play(Mission!);
}

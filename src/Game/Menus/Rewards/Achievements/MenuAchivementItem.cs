namespace Linxi.Game;

/// <summary>The badge of one achievement: grey, white once it is reached, and gold when its reward was taken.</summary>
public sealed class MenuAchivementItem : Component
{
    static readonly Color Far = new(0.5f, 0.5f, 0.5f), Taken = new(1, 0.8f, 0);

    /// <summary>The badges of the achievements whose badge has another name.</summary>
    static readonly Dictionary<string, string> picName = new()
    {
        ["triple"] = "kill3", ["fiple"] = "kill5", ["tenple"] = "kill10", ["activity"] = "act", ["fullhp"] = "nohurt",
        ["headshot_pistol_shotgun"] = "pistol",
    };

    public Sprite iconSprite;
    public Label countLabel;
    public SceneObject chosenObj, rewardedObj, lightObj;

    public ProfileAchiveRewardData Row { get; private set; } = null!;

    public static void Paint(Sprite icon, ProfileAchiveRewardData row)
    {
        icon.Image = $"badge_{picName.GetValueOrDefault(row.achiveType, row.achiveType)}";
        icon.Color = Achievements.StateOf(row) switch { RewardState.Far => Far, RewardState.Taken => Taken, _ => Color.White };
    }

    public void Show(ProfileAchiveRewardData row)
    {
        Row = row;
        Paint(iconSprite, row);
        var state = Achievements.StateOf(row);
        countLabel.Text = state == RewardState.Taken || row.achiveType == Achievements.WholeLine ? "" : $"{row.achiveCount}";
        rewardedObj.Active = state == RewardState.Taken;
        lightObj.Active = state == RewardState.Ready;
    }

    public void ClickItem()
    {
        var screen = Owner.GetAbove<MenuAchivement>()!;
        if (!chosenObj.Active)
        {
            AudioManager.INSTANCE.Play("UI/tab");
            screen.SetCheck(Row);
        }
        // The arrow keys would choose others on their way to the button.
        else if (ActionButton.IsByKey && screen.rewardButtonObj.IsRunning) screen.RewardClick();
    }
}

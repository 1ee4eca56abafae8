namespace Linxi.Game;

/// <summary>One step of an event: how far the player is, and its reward.</summary>
public sealed class ProgressRewardItem : Component
{
    const float GoodsLeft = -96;

    public Claimable tile;
    public Label amountLabel, percentLabel;
    public Bar percentProgress;
    public RewardRow reward;
    public Button rewardButton;

    NoticeProgressData progress = null!;
    int index;

    public void SetData(NoticeProgressData shown, int step)
    {
        (progress, index) = (shown, step);
        float target = shown.Steps[step].Target, ratio = target <= 0 ? 1 : Math.Clamp(shown.CurrentAmount / target, 0, 1);
        var state = shown.StateOf(step);
        amountLabel.Text = WordResources.Format($"event_step_{shown.noticeType}", target);
        percentLabel.Text = $"{(int)(ratio * 100)}%";
        percentProgress.Value = ratio;
        reward.Show(shown.Steps[step].Reward);
        reward.AlignLeft(GoodsLeft);
        tile.Show(state);
        rewardButton.Owner.Active = state == RewardState.Ready;
    }

    public void Reward()
    {
        AudioManager.INSTANCE.Play("UI/button1");
        if (!progress.Reward(index)) return;
        rewardButton.Owner.Active = false;
        tile.Take();
    }
}

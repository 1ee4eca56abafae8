/*
 * Lays the milestones out in a row that can be dragged and tells its items when the server has
 * answered a claim. Answers are ignored until Set has supplied an activity, while the panel is
 * hidden, or if they concern another activity.
 */
namespace Linxi.Game;

/// <summary>The track of an activity's milestones, which reward the player's total score.</summary>
public sealed class MenuMissionActMilestone : Component
{
    const int ToastSeconds = 3;

    public RowList list;

    /// <summary>The area behind all milestones that can be dragged when they don't fit.</summary>
    public TouchArea board;
    public DraggablePanel scroll;

    MissionActData activity = null!;

    IEnumerable<MenuMissionActMilestoneItem> Items =>
        list.Owner.GetAllBelow<MenuMissionActMilestoneItem>().Where(item => item.Owner.Active);

    public void Set(MissionActData shown)
    {
        activity = shown;
        float cell = list.grid.Cell.X, width = shown.MILESTONE_REWARDS_INFOS.Count * cell, view = scroll.Rect.Size.X;
        board.Size = board.Size with { X = Math.Max(width, view) };
        // With 10 cells of 100 in a view of 600, the board is 1000 wide and shifts by 200, and the
        // grid by -450. With 3 cells the board fills the view, so it stays at 0 and the grid goes
        // to -100.
        board.Owner.LocalPosition = new((board.Size.X - view) / 2, 0, 0);
        list.grid.Owner.LocalPosition = new((cell - width) / 2, 0, 0);
        list.Show<MenuMissionActMilestoneItem, int>(shown.Milestones, (item, index) => item.Set(shown, index));
    }

    public void ClaimFirst() => Items.FirstOrDefault(item => item.tile.State == RewardState.Ready)?.RewardClick();

    protected override void Created() => Claims.Answered += GetRewardEnd;

    protected override void Destroyed() => Claims.Answered -= GetRewardEnd;

    void GetRewardEnd(Claim claim, string answer)
    {
        if (activity == null || !Owner.ActiveInScene || !MissionActClaims.IsFor(claim, activity)) return;
        bool isGranted = answer.StartsWith("done");
        // The items are told of a refusal too, as each reads its state anew from the activity.
        foreach (var item in Items)
            item.ShowAnswer();
        if (!isGranted) Toast.Show(WordResources.GetWord("act_claim_refused"), ToastSeconds);
    }
}

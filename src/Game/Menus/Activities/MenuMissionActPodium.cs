namespace Linxi.Game;

/// <summary>A board that has no more than three players, or none yet.</summary>
public sealed class MenuMissionActPodium : Component
{
    const float EmptyAlpha = 0.3f;

    /// <summary>The first place comes first.</summary>
    public Panel[] steps = [];

    public void Show(IReadOnlyList<MissionActOtherPlayerData> rows)
    {
        Owner.Active = rows.Count <= steps.Length;
        if (!Owner.Active) return;
        foreach (var (place, step) in steps.Index())
        {
            var row = rows.ElementAtOrDefault(place);
            step.Alpha = row == null ? EmptyAlpha : 1;
            step.Owner.Require<MenuMissionActLeaderBoarderItem>().Set(place, $"{place + 1}",
                row?.playerName ?? "—", row == null ? "" : $"{row.score:N0}");
        }
    }
}

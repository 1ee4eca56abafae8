namespace Linxi.Game;

/// <summary>A podium for a board of at most three players. Free places are dimmed.</summary>
public sealed class MenuMissionActPodium : Component
{
    const float EmptyAlpha = 0.3f;

    /// <summary>The places, starting with the first.</summary>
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

namespace Linxi.Game;

/// <summary>
/// Rewards skill in an activity. Parameters: extra score for a headshot; extra score for each kill of a streak that earns a
/// medal.
/// </summary>
public sealed class GameItemScoreBonus : StgPrefabAbs
{
    public override void Show()
    {
        Parameters.Read(ref StgZombieBornDealer.headshotBonus).Read(ref StgZombieBornDealer.streakBonus);
        base.Show();
    }
}

namespace Linxi.Game;

/// <summary>
/// Lets skill count in an activity. Parameters: what a head adds to the score of a kill; what a medal for a streak adds for each
/// of its kills.
/// </summary>
public sealed class GameItemScoreBonus : StgPrefabAbs
{
    public override void Show()
    {
        Parameters.Read(ref StgZombieBornDealer.headshotBonus).Read(ref StgZombieBornDealer.streakBonus);
        base.Show();
    }
}

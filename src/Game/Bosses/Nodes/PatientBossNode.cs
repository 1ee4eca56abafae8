namespace Linxi.Game;

/// <summary>
/// A node that waits when there is no living boss of its kind. An <see cref="OnBossDieNode"/> beside it leads the graph on.
/// </summary>
public abstract class PatientBossNode<T> : BossNode<T> where T : ZombieBoss
{
    protected override bool WaitsWithoutBoss => true;
}

namespace Linxi.Game;

/// <summary>Starts the waves of its event when a shot or an explosion hits it.</summary>
public sealed class GameItemTestPrefabBornZombie : GameItemInteractive
{
    public override void Hit(float dmg, float force, Vector3 forceDir, Vector3 postion, bool isHitByBullet) =>
        notifyZombieBorn?.Invoke();
}

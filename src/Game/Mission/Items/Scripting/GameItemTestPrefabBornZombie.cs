namespace Linxi.Game;

/// <summary>Any shot or explosion that hits it calls the waves of its event.</summary>
public sealed class GameItemTestPrefabBornZombie : GameItemInteractive
{
    public override void Hit(float dmg, float force, Vector3 forceDir, Vector3 postion, bool isHitByBullet) =>
        notifyZombieBorn?.Invoke();
}

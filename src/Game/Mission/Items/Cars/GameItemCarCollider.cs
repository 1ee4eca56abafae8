namespace Linxi.Game;

/// <summary>A collider of a car that forwards hits to the alarm on its parent.</summary>
public sealed class GameItemCarCollider : GameItemInteractive
{
    public override void Hit(float dmg, float force, Vector3 forceDir, Vector3 postion, bool isHitByBullet)
    {
        Owner.GetAbove<GameItemCarAlarm>()?.Hit(dmg);
        if (isHitByBullet) Surface.Metal.ShowImpact(postion, -forceDir);
    }
}

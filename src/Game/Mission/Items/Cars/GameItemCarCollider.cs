namespace Linxi.Game;

/// <summary>A part of a car that passes its hits on to the alarm above it.</summary>
public sealed class GameItemCarCollider : GameItemInteractive
{
    public override void Hit(float dmg, float force, Vector3 forceDir, Vector3 postion, bool isHitByBullet)
    {
        Owner.GetAbove<GameItemCarAlarm>()?.Hit(dmg);
        if (isHitByBullet) Surface.Metal.Answer(postion, -forceDir);
    }
}

namespace Linxi.Game;

/// <summary>A level object that takes shots and blasts. Shots only find it on a collider tagged "Interactive…".</summary>
public abstract class GameItemInteractive : StgPrefabAbs
{
    public virtual void Hit(float dmg, float force, Vector3 forceDir, Vector3 postion, bool isHitByBullet) { }
}

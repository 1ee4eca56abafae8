namespace Linxi.Game;

/// <summary>A level object that shots and explosions can hit. Shots need a collider with a tag "Interactive…".</summary>
public abstract class GameItemInteractive : StgPrefabAbs
{
    public virtual void Hit(float dmg, float force, Vector3 forceDir, Vector3 postion, bool isHitByBullet) { }
}

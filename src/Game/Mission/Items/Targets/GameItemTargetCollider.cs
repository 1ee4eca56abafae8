namespace Linxi.Game;

/// <summary>A hitbox of a <see cref="GameItemTarget"/>.</summary>
public sealed class GameItemTargetCollider : GameItemInteractive
{
    /// <summary>Multiplies the damage. Above 1, the hitbox counts as a head.</summary>
    public float score = 1;

    public bool IsHead => score > 1;

    /// <summary>The damage of the last hit.</summary>
    public float dmg { get; private set; }

    public Action<GameItemTargetCollider>? hitDelegate { get; set; }

    public override void Hit(float dmg, float force, Vector3 forceDir, Vector3 postion, bool isHitByBullet)
    {
        if (isHitByBullet) Surface.Metal.ShowImpact(postion, -forceDir, Owner);
        this.dmg = dmg;
        hitDelegate?.Invoke(this);
    }
}

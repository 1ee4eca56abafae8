namespace Linxi.Game;

/// <summary>The Wolf King howls, invulnerable meanwhile.</summary>
public sealed class WereWolfSnarlNode : BossNode<ZombieWereWolf>
{
    public FloatParameter? vampDuration;

    /// <summary>
    /// The fraction of his health to which he heals, and his full health from then on; 0 keeps either as it is.
    /// </summary>
    public FloatParameter? vampDestPercent, vampDestTotalHp;

    /// <summary>The scale to which he grows, and the health that the hero loses; 0 for neither.</summary>
    public FloatParameter? vampSize, vampDamage;

    public float Duration => Read(vampDuration);
    public float Percent => Read(vampDestPercent);
    public float TotalHp => Read(vampDestTotalHp);
    public float Size => Read(vampSize);
    public float Damage => Read(vampDamage);

    protected override void Created() => ScreenEffect.INSTANCE?.Prepare(CEffect.ScreenBlur0);

    protected override void Drive(ZombieWereWolf wolf) => wolf.Snarl(this);

    float Read(FloatParameter? parameter) => parameter?.In(blackBoard) ?? 0;
}

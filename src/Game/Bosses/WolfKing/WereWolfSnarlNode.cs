namespace Linxi.Game;

/// <summary>The Wolf King howls, and nothing hurts him meanwhile.</summary>
public sealed class WereWolfSnarlNode : BossNode<ZombieWereWolf>
{
    public FloatParameter? vampDuration;

    /// <summary>The fraction to which he heals, and all the health that he has from then on; 0 leaves them as they are.</summary>
    public FloatParameter? vampDestPercent, vampDestTotalHp;

    /// <summary>The scale to which he grows, and what the hero loses; 0 for neither.</summary>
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

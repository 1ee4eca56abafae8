namespace Linxi.Game;

/// <summary>A baton. Holding the trigger chains its attacks, which only play: they hurt nobody.</summary>
public sealed class GameWeaponBaton : GameWeaponGun
{
    /// <summary>The baton's bundle, which isn't in the catalogue, since nobody would buy it.</summary>
    public const string Bundle = "Baton";

    const string Attack = "ATTACK";
    const int MostAttacks = 4;

    /// <summary>The pause in seconds after which the chain begins again with the first attack.</summary>
    const float DoubleHitTime = 4;

    int attackType, attackTypeCount;
    double lastAttackTime = double.NegativeInfinity;
    float attackInterval;

    public override GameScopeAbs? aimPoint => null;
    public override bool canBeAimed => false;
    public override bool canFire => attackTypeCount > 0 && canChange && IsShotOver;

    // Slow motion slows all of its clips, not only the attacks.
    protected override float equipSpeed => Time.Speed;

    protected override bool IsShotOver => Time.Now - lastAttackTime >= attackInterval;

    // A press during an attack does nothing; only a held trigger goes on.
    public override void FireDown()
    {
        if (canFire) base.FireDown();
    }

    public override void ReloadClick() { }

    protected override void Assembled()
    {
        while (attackTypeCount < MostAttacks && anim.Has($"{Attack}{attackTypeCount + 1}"))
            attackTypeCount++;
    }

    protected override bool TakeRound() => true;

    protected override void Fire()
    {
        if (Time.Now - lastAttackTime >= DoubleHitTime) attackType = 0;
        lastAttackTime = Time.Now;
        string clip = $"{Attack}{attackType + 1}";
        attackInterval = anim[clip].Length;
        anim[clip].Time = 0;
        anim.Play(clip);
        attackType = (attackType + 1) % attackTypeCount;
        ReportShot();
    }
}

namespace Linxi.Game;

/// <summary>Sets the boss's health, the damage of his blows, the score for his death and his scale.</summary>
public sealed class SetBossPowerNode : LogicNode
{
    public FloatParameter? bossHp, bossDamage, bossSize, bossScore;

    protected override string? Mistake => bossHp == null ? "it needs a bossHp" : base.Mistake;

    protected override void OnUpdateStart()
    {
        if (LogicRoot.bossInstance is { } boss)
        {
            if (boss.BossHpPercent() > 0) boss.SetBossPower(Read(bossHp), Read(bossDamage), Read(bossScore), Read(bossSize));
            else Log.Error("boss 已经死亡或 未创建");
        }
        DoFinish();
    }

    float Read(FloatParameter? parameter) => parameter?.In(blackBoard) ?? 0;
}

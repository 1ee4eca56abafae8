/*
 * Takes the role of the current boss in LogicRoot and loses health to hits until it leaves an
 * effect and destroys itself. Show and SetBossPower set the full health, against which Hit reports
 * each loss and BossHpPercent gives the share left.
 */
namespace Linxi.Game;

/// <summary>A boulder in the place of a boss: it can be shot, and graphs turn to it. Its death ends nothing.</summary>
public sealed class StandInBoss : GameItemInteractive, BossInterface
{
    const float Height = 2.5f;

    public float hp = 300;

    readonly HpCutEvent hpCut = new();
    float totalHp;

    public override void Show()
    {
        totalHp = hp;
        LogicRoot.bossInstance = this;
    }

    public override void Hit(float dmg, float force, Vector3 forceDir, Vector3 postion, bool isHitByBullet)
    {
        // Further hits after death are ignored, so the effect is spawned only once.
        if (hp <= 0) return;
        // Only what was left counts as lost: 50 damage at 20 health reports 20 and ends at exactly
        // 0.
        float lost = Math.Min(dmg, hp);
        hp -= lost;
        hpCut.Report(lost, totalHp);
        if (hp > 0) return;
        PrefabResources.Spawn("Effect/FirehoseBrokenEffect", Owner.Position);
        Owner.Destroy();
    }

    public Vector3 BossPosition() => Owner.Position;

    public Vector3 BossUpPosition() => Owner.Position + Vector3.UnitY * Height * Owner.LocalScale.Y;

    public float BossHpPercent() => Math.Clamp(hp / totalHp, 0, 1);

    public void SetBossPower(float hp, float damage, float score, float size)
    {
        this.hp = totalHp = hp;
        Owner.LocalScale = new(size);
    }

    public void RegistHpCut(Action<float> hpAmount, Action<float> hpPercent, GetMinHpDmg? getMinHpDmg = null) =>
        hpCut.Add(hpAmount, hpPercent);

    public void ClearHpCutEvent(Action<float> hpAmount, Action<float> hpPercent) => hpCut.Remove(hpAmount, hpPercent);
}

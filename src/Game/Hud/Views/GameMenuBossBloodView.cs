namespace Linxi.Game;

/// <summary>The bar of the <see cref="BossHpUI"/>.</summary>
public sealed class GameMenuBossBloodView : HealthBarView
{
    public BossInterface? boss
    {
        get;
        set
        {
            field = value;
            ResetPercent();
        }
    }

    protected override float targetPercent => boss?.BossHpPercent() ?? 0;
}

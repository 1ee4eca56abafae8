namespace Linxi.Game;

/// <summary>The health bar of the current boss. The first boss of a mission creates it.</summary>
public sealed class BossHpUI : Component
{
    public const string Template = "UI/BossHP";

    public GameMenuBossBloodView bloodView;

    /// <summary>The health bar, created on first use. Null only without a HUD.</summary>
    public static BossHpUI? INSTANCE =>
        field = field.Alive()
            ?? PrefabResources.Spawn(Template, parent: GameMenu.INSTANCE?.gameController.Owner)?.Get<BossHpUI>();

    public void SetBoss(SceneObject bossTrans)
    {
        if (bossTrans.Get<ZombieAbs>() is not BossInterface boss)
        {
            Log.Error("Failed");
            return;
        }
        bloodView.boss = boss;
        Owner.Active = true;
    }

    public void Dismiss() => Owner.Active = false;
}

namespace Linxi.Game;

/// <summary>The health bar of the present boss. The first boss of a mission creates it.</summary>
public sealed class BossHpUI : Component
{
    public const string Template = "UI/BossHP";

    public GameMenuBossBloodView bloodView;

    /// <summary>Null only without a display.</summary>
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

namespace Linxi.Game;

/// <summary>Turns the view to the boss, if there is one.</summary>
public sealed class HeroRotateToBossNode : HeroTurnNode
{
    protected override Vector3? Target => LogicRoot.bossInstance?.BossPosition();
}

namespace Linxi.Game;

/// <summary>Makes the boss invulnerable, if he is one who can be, until another node stops this one.</summary>
public sealed class BossStrongNode : LogicNode
{
    ZombieAbs? bossObj;

    public override void ForceStop()
    {
        bossObj.Alive()?.noHurt = false;
        bossObj = null;
        base.ForceStop();
    }

    protected override void OnUpdateStart()
    {
        bossObj = LogicRoot.bossInstance as ZombieAbs;
        bossObj?.noHurt = true;
    }
}

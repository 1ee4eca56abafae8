namespace Linxi.Game;

/// <summary>A walker without random variation in its walk animation and acceleration.</summary>
public class ZombieWalkerSlowFixed : ZombieWalkerSlow
{
    protected override void SetProp()
    {
        base.SetProp();
        anim.SetFloat("MoveType", 1);
        acc = 2.5f;
    }
}

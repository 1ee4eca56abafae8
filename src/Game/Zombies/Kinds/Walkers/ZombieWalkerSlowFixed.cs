namespace Linxi.Game;

/// <summary>A walker that always has the same gait and gets going alike.</summary>
public class ZombieWalkerSlowFixed : ZombieWalkerSlow
{
    protected override void SetProp()
    {
        base.SetProp();
        anim.SetFloat("MoveType", 1);
        acc = 2.5f;
    }
}

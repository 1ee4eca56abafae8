namespace Linxi.Game;

/// <summary>Sets the health factor of all later zombies. Parameters: factor.</summary>
public sealed class GameItemDmgReduceSetter : StgPrefabAbs
{
    public override void Show()
    {
        base.Show();
        float factor = 0;
        Parameters.Read(ref factor);
        if (factor > 0) StgZombieBornDealer.hpMul = factor;
    }
}

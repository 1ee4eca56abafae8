namespace Linxi.Game;

/// <summary>Makes all later zombies tougher or frailer. Text: the factor on their health.</summary>
public sealed class GameItemDmgReduceSetter : StgPrefabAbs
{
    public override void Show()
    {
        base.Show();
        float factor = 0;
        Fields.Read(ref factor);
        if (factor > 0) StgZombieBornDealer.hpMul = factor;
    }
}

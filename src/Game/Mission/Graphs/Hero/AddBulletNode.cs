namespace Linxi.Game;

/// <summary>Gives the hero bullets for the weapon in his hand.</summary>
public sealed class AddBulletNode : LogicNode
{
    public FloatParameter? addBulletAmount;

    protected override void OnUpdateStart()
    {
        if (addBulletAmount != null) GameMenuAddBulletEffect.Show(addBulletAmount.WholeIn(blackBoard), isAdd: true);
        DoFinish();
    }
}

namespace Linxi.Game;

/// <summary>Divides the damage that the hero takes from now on.</summary>
public sealed class SetHeroHpNode : LogicNode
{
    public FloatParameter? HpScale;

    protected override void OnUpdateStart()
    {
        if (HpScale != null) HeroController.INSTANCE?.heroHPScale = HpScale.In(blackBoard);
        DoFinish();
    }
}

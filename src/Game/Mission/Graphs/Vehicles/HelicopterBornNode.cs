namespace Linxi.Game;

/// <summary>Places the helicopter that the other helicopter nodes use.</summary>
public sealed class HelicopterBornNode : LogicNode
{
    public Template? prefabName = Assets.Get<Template>("Item/Others/helicopter_1");
    public Vector3 helicopterBornPosition, helicopterBornRotation;

    /// <summary>Whether the hero sits in the helicopter from the start.</summary>
    public bool heroBornOnHelicopter;

    protected override string? Mistake =>
        prefabName?.Root.Get<Helicopter>() == null ? "it needs the template of a helicopter (prefabName)" : base.Mistake;

    protected override void OnUpdateStart()
    {
        var placed = prefabName?.Copy(null, helicopterBornPosition, Quaternion.FromEuler(helicopterBornRotation));
        placed?.Active = true;
        LogicRoot.helicopter = placed?.Get<Helicopter>();
        if (heroBornOnHelicopter) LogicRoot.helicopter?.MoveHero();
        DoFinish();
    }
}

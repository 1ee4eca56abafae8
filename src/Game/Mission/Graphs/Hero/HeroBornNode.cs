namespace Linxi.Game;

/// <summary>Teleports the hero, also out of a vehicle.</summary>
public sealed class HeroBornNode : LogicNode
{
    public Vector3 heroBornPosition, heroEular;

    protected override void OnUpdateStart()
    {
        HeroPlacement.Place(heroBornPosition, heroEular);
        DoFinish();
    }
}

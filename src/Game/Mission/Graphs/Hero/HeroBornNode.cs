namespace Linxi.Game;

/// <summary>Puts the hero somewhere else, also from a seat in a vehicle.</summary>
public sealed class HeroBornNode : LogicNode
{
    public Vector3 heroBornPosition, heroEular;

    protected override void OnUpdateStart()
    {
        HeroPlacement.Place(heroBornPosition, heroEular);
        DoFinish();
    }
}

namespace Linxi.Game;

/// <summary>Turns the view to a place.</summary>
public sealed class HeroRotateNode : HeroTurnNode
{
    public Vector3 lookTarget;

    protected override Vector3? Target => lookTarget;
}

namespace Linxi.Game;

/// <summary>A lamp over a door. The one that was lit there before goes out.</summary>
public sealed class DoorSignal : Component
{
    const float DoorWidth = 4;

    protected override void Started()
    {
        foreach (var other in Scene.All<DoorSignal>())
            if (other != this && Vector3.Distance(other.Owner.Position, Owner.Position) < DoorWidth) other.Owner.Destroy();
    }
}

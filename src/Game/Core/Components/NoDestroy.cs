namespace Linxi.Game;

/// <summary>Keeps its object when the scene changes.</summary>
public sealed class NoDestroy : Component
{
    protected override void Created() => Owner.Survive();
}

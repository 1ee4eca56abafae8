namespace Linxi.Game;

/// <summary>Keeps its object alive across scene changes.</summary>
public sealed class NoDestroy : Component
{
    protected override void Created() => Owner.Survive();
}

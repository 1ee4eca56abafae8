namespace Linxi.Game;

/// <summary>Logs its object's world matrix once.</summary>
public sealed class TestMatrix : Component
{
    protected override void Started() => DebugUI.Log($"{Owner.Name} {Owner.WorldMatrix}");
}

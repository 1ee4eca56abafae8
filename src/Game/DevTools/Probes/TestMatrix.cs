namespace Linxi.Game;

/// <summary>Logs once where its object is.</summary>
public sealed class TestMatrix : Component
{
    protected override void Started() => DebugUI.Log($"{Owner.Name} {Owner.WorldMatrix}");
}

namespace Linxi.Game;

/// <summary>Logs once how large its label's text is, in ems.</summary>
public sealed class TestRelativeSize : Component
{
    protected override void Started()
    {
        if (Owner.Get<Label>() is { } label) DebugUI.Log($"{Owner.Name} {label.PrintedSize}");
    }
}

namespace Linxi.Host;

/// <summary>Calls its operation on Escape or the mouse's back button. Of all that run, the one switched on last does.</summary>
public sealed class BackKey : Component
{
    public Operation Back = null!;

    static readonly List<BackKey> Running = [];

    internal static void Send()
    {
        if (Running is [.., var top] && top.Owner.GetAbove<InterfaceCamera>() is not { TakesInput: false })
            top.Back.Invoke(top.Owner);
    }

    protected override void Enabled() => Running.Add(this);

    protected override void Disabled() => Running.Remove(this);
}

namespace Linxi.Host;

/// <summary>Invokes its operation on Escape or the mouse's back button. Only the one enabled last gets the key.</summary>
public sealed class BackKey : Component
{
    public Operation Back = null!;

    static readonly List<BackKey> running = [];

    internal static void Send()
    {
        if (running is [.., var top] && top.Owner.GetAbove<UICamera>() is not { TakesInput: false })
            top.Back.Invoke(top.Owner);
    }

    protected override void Enabled() => running.Add(this);

    protected override void Disabled() => running.Remove(this);
}

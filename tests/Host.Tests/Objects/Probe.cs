/*
 * Turns the lifecycle hooks of a component into an ordered log of "owner.hook" entries.
 */
namespace Linxi.Host.Tests;

/// <summary>Records every lifecycle hook it gets, and lets a test run code in them.</summary>
public sealed class Probe : Component
{
    /// <summary>
    /// Several probes can be given one list; the owner's name in each entry then tells them apart.
    /// </summary>
    public List<string> Calls { get; init; } = [];
    public Action<string>? OnHook { get; set; }

    protected override void Created() => Note(nameof(Created));
    protected override void Enabled() => Note(nameof(Enabled));
    protected override void Started() => Note(nameof(Started));
    protected override void Step() => Note(nameof(Step));
    protected override void LateStep() => Note(nameof(LateStep));
    protected override void Disabled() => Note(nameof(Disabled));
    protected override void Destroyed() => Note(nameof(Destroyed));

    void Note(string hook)
    {
        // Logged before OnHook runs, so that hooks set off by the callback come after their cause.
        Calls.Add($"{Owner.Name}.{hook}");
        OnHook?.Invoke(hook);
    }
}

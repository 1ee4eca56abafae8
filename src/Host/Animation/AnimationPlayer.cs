namespace Linxi.Host;

/// <summary>What moves the bones of a model once a step, seen or not.</summary>
public abstract class AnimationPlayer : Component
{
    static readonly List<AnimationPlayer> running = [];

    private protected Skeleton Skeleton => field ??= new Skeleton(Owner);

    internal static void AdvanceAll()
    {
        // Events may switch players on and off.
        using var due = Scratch<AnimationPlayer>.Borrow();
        due.Items.AddRange(running);
        foreach (var player in due.Items)
            if (player.IsRunning) player.Advance();
    }

    internal abstract void Advance();

    protected override void Enabled() => running.Add(this);

    protected override void Disabled() => running.Remove(this);
}

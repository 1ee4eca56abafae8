namespace Linxi.Host;

/// <summary>Base of the components that animate a skeleton, once a step, visible or not.</summary>
public abstract class AnimationPlayer : Component
{
    static readonly List<AnimationPlayer> running = [];

    private protected Skeleton Skeleton => field ??= new Skeleton(Owner);

    internal static void AdvanceAll()
    {
        // Animation events may enable and disable players.
        using var snapshot = Scratch<AnimationPlayer>.Borrow();
        snapshot.Items.AddRange(running);
        foreach (var player in snapshot.Items)
            if (player.IsRunning) player.Advance();
    }

    internal abstract void Advance();

    protected override void Enabled() => running.Add(this);

    protected override void Disabled() => running.Remove(this);
}

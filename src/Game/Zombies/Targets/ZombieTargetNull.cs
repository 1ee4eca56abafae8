namespace Linxi.Game;

/// <summary>An invisible target for a piece of scenery, such as a barricade. Parameters: health.</summary>
public sealed class ZombieTargetNull : ZombieTarget
{
    // The centre of a wall is as near to its back as to its front, and the path there may lead round it.
    const float GoalOffset = 0.3f;

    /// <summary>What is left of the scenery below this object when it is struck down or given up. Without it, it stays whole.</summary>
    public Template? debris;
    public string? breakSound;

    public override Vector3 PointFor(Vector3 attacker) => Owner.Get<NavObstacle>() == null
        ? Owner.Position
        : Owner.Position + Owner.Forward * MathF.CopySign(GoalOffset, Owner.ToLocal(attacker).Z);

    public override void Show()
    {
        if (Parameters.Count == 1) Parameters.ReadPositive(ref maxBlood);
        base.Show();
    }

    public override void GiveUp()
    {
        Collapse();
        base.GiveUp();
    }

    protected override void OnHealthDepleted()
    {
        Collapse();
        base.OnHealthDepleted();
    }

    void Collapse()
    {
        if (debris == null) return;
        debris.Copy(null, Owner.Position, Owner.Rotation).Active = true;
        if (breakSound != null) AudioManager.INSTANCE.PlayAt(breakSound, Owner.Position);
        Owner.Active = false;
    }
}

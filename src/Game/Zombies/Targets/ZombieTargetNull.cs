namespace Linxi.Game;

/// <summary>An unseen target that stands for a piece of the scenery, such as a barricade. Its text is its health.</summary>
public sealed class ZombieTargetNull : ZombieTarget
{
    // The very middle of a wall is as near to its back as to its front, and the way there may lead round it.
    const float TowardsStriker = 0.3f;

    public override Vector3 PointFor(Vector3 striker) => Owner.Get<NavObstacle>() == null
        ? Owner.Position
        : Owner.Position + Owner.Forward * MathF.CopySign(TowardsStriker, Owner.ToLocal(striker).Z);

    public override void Show()
    {
        if (Fields.Count == 1) Fields.Read(ref maxBlood);
        base.Show();
    }
}

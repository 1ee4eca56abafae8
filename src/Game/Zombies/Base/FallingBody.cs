namespace Linxi.Game;

/// <summary>
/// A death is animated for open, level ground. Until the agent goes off, this slides the body away from the wall or car
/// into which its head would fall, and tips it onto the kerb.
/// </summary>
sealed class FallingBody(NavAgent agent, SceneObject head) : Component
{
    // The walkable surface ends a little before the wall.
    const float Leeway = 0.3f;
    const float LyingLength = 2.5f;

    readonly Quaternion upright = agent.Owner.Rotation;

    protected override void Moved()
    {
        if (!agent.IsOnSurface) return;
        var ground = agent.NearestTo(head.Position);
        var back = (ground - head.Position).Flat;
        agent.Move(back.Normalized * Math.Max(0, back.Length() - Leeway));

        var lie = ground - Owner.Position;
        float slope = MathF.Atan2(lie.Y, Math.Max(lie.Flat.Length(), LyingLength));
        if (lie.Flat != Vector3.Zero)
            Owner.Rotation = Quaternion.CreateFromAxisAngle(Vector3.Cross(lie.Flat.Normalized, Vector3.UnitY), slope) * upright;
    }
}

namespace Linxi.Game;

/// <summary>
/// Death clips are made for open, level ground. Until its agent is switched off, this pushes the corpse out of the wall
/// or car that its head would clip, and pitches it to the slope below.
/// </summary>
sealed class CorpseAlignment(NavAgent agent, SceneObject head) : Component
{
    // The navigation mesh ends a little before the wall.
    const float WallMargin = 0.3f;
    const float MinBodyLength = 2.5f;

    readonly Quaternion upright = agent.Owner.Rotation;

    protected override void Moved()
    {
        if (!agent.IsOnSurface) return;
        var ground = agent.NearestTo(head.Position);
        var pushBack = (ground - head.Position).Flat;
        agent.Move(pushBack.Normalized * Math.Max(0, pushBack.Length() - WallMargin));

        var body = ground - Owner.Position;
        float slope = MathF.Atan2(body.Y, Math.Max(body.Flat.Length(), MinBodyLength));
        if (body.Flat != Vector3.Zero)
            Owner.Rotation = Quaternion.CreateFromAxisAngle(Vector3.Cross(body.Flat.Normalized, Vector3.UnitY), slope) * upright;
    }
}

namespace Linxi.Game;

/// <summary>The sphere of an explosion, with damage falloff.</summary>
/// <param name="IsHeadshot">Whether its kills are head shots.</param>
readonly record struct Blast(Vector3 Center, float Range, bool IsHeadshot = false)
{
    const float Power = 100;

    /// <summary>Linear falloff: 1 at the centre, 0 at the edge, negative outside.</summary>
    public float FalloffAt(float distance) => (Range - distance) / Range;

    /// <returns>Whether it counts as the hero's kill.</returns>
    public bool Strike(ZombieAbs zombie, float dmg)
    {
        bool kills = Kills.Count(zombie, dmg, IsHeadshot);
        float offset = zombie.Owner.Position.X - Center.X;
        zombie.Hit(dmg, Vector2.Zero, new Vector2(zombie.Owner.Right.X, -Power * zombie.Owner.Forward.X) * offset, Power);
        return kills;
    }

    public void StrikeObjects(float fullDmg, float force)
    {
        foreach (var item in Scene.All<GameItemInteractive>())
        {
            var offset = item.Owner.Position - Center;
            float falloff = FalloffAt(offset.Length());
            if (falloff >= 0 && !item.IsDestroyed) item.Hit(fullDmg * falloff, force, offset, item.Owner.Position, false);
        }
    }
}

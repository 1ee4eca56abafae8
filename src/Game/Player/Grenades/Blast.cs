namespace Linxi.Game;

/// <summary>The sphere of an explosion, and what it does to those inside.</summary>
readonly record struct Blast(Vector3 Center, float Range)
{
    const float Power = 100;

    /// <summary>From 1 in the middle to 0 at the rim, and below 0 outside.</summary>
    public float ShareAt(float distance) => (Range - distance) / Range;

    /// <returns>Whether it is a kill of the hero's.</returns>
    public bool Strike(ZombieAbs zombie, float dmg)
    {
        bool kills = Kills.Count(zombie, dmg);
        float offset = zombie.Owner.Position.X - Center.X;
        zombie.Hit(dmg, Vector2.Zero, new Vector2(zombie.Owner.Right.X, -Power * zombie.Owner.Forward.X) * offset, Power);
        return kills;
    }

    public void StrikeObjects(float fullDmg, float force)
    {
        foreach (var item in Scene.All<GameItemInteractive>())
        {
            var offset = item.Owner.Position - Center;
            float share = ShareAt(offset.Length());
            if (share >= 0 && !item.IsDestroyed) item.Hit(fullDmg * share, force, offset, item.Owner.Position, false);
        }
    }
}

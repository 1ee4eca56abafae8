namespace Linxi.Game;

/// <summary>The role of a point on its path. Each user of paths has names of its own for the same numbers.</summary>
public enum PointKind
{
    // The scripted moves of the hero.
    Normal = 0,
    Start = 1,
    Dest = 2,

    // Flocks of birds, which perch on the last of their three destinations.
    NOMARL = 0,
    DEST1 = 1,
    DEST2 = 2,
    DEST3 = 3,
    STAY = 3,
}

namespace Linxi.Game;

/// <summary>Marks the root of a level's waypoint graph. No level has waypoints yet.</summary>
public sealed class ZombiePath : Component;

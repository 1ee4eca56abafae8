namespace Linxi.Game;

/// <summary>Marks the object of a level's waypoint graph. It has no waypoints yet.</summary>
public sealed class ZombiePath : Component;

namespace Linxi.Game;

/// <summary>Why a mission cannot be started.</summary>
public enum MissionObstacle { None, MapLocked, Unexplored, NoWeapon, DoneToday, Offline, Closed }

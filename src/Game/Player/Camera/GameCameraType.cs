namespace Linxi.Game;

/// <summary>Whether a drag on the look pad turns the view partly at once and sways the weapon.</summary>
public enum GameCameraType { NOSMOOTH, SMOOTH }

/// <summary>What the look speed turns sideways.</summary>
public enum GameCameraRotType { ROTBODY, ROTCAMERA }

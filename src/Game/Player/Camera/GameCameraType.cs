namespace Linxi.Game;

/// <summary>Whether look input from the touch pad is smoothed and sways the weapon.</summary>
public enum GameCameraType { NOSMOOTH, SMOOTH }

/// <summary>Whether horizontal look input turns the hero's body or the camera.</summary>
public enum GameCameraRotType { ROTBODY, ROTCAMERA }

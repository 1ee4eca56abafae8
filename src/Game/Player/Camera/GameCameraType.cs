namespace Linxi.Game;

/// <summary>Whether look input from the touch pad is smoothed and sways the weapon.</summary>
public enum GameCameraType { NOSMOOTH, SMOOTH }

/// <summary>What horizontal look input turns.</summary>
public enum GameCameraRotType { ROTBODY, ROTCAMERA }

namespace Linxi.Game;

/// <summary>How a shot of <see cref="CameraFocus"/> moves: between two places before its target, or round it.</summary>
public enum CameraFocusStyle { LINEAR, ROTATE, CUSTOM_POSITION_VALUE, CUSTOM_POSITION_PERCENT, CUSTOM_ROTATION_VALUE }

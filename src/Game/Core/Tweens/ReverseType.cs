namespace Linxi.Game;

/// <summary>Whether and how a tween plays back and forth. With "TwoFuction" the way back has its own easing.</summary>
public enum ReverseType
{
    No_Reverse,

    /// <summary>Plays forwards, then the same backwards.</summary>
    Mirror_Reverse,

    /// <summary>Plays to the end value, then back to the start value as a new target.</summary>
    Target_Reverse,
    Mirror_Reverse_TwoFuction,
    Target_Reverse_TwoFuction,
}

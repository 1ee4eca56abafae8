namespace Linxi.Game;

/// <summary>Whether and how a tween plays back and forth. With "TwoFuction" the way back has its own easing.</summary>
public enum ReverseType
{
    No_Reverse,

    /// <summary>Out and back, the second half the first one played backwards.</summary>
    Mirror_Reverse,

    /// <summary>Out to the end value, then on to the start value as a new target.</summary>
    Target_Reverse,
    Mirror_Reverse_TwoFuction,
    Target_Reverse_TwoFuction,
}

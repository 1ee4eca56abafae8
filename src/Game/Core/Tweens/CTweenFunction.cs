namespace Linxi.Game;

/// <summary>The easings of <see cref="AbsTween"/>.</summary>
public enum CTweenFunction
{
    LINEAR,
    EASE_IN,
    EASE_OUT,
    EASE_INOUT,
    EASE_SINE_IN,
    EASE_SINE_OUT,
    EASE_SINE_IN_OUT,
    ELASTIC_IN,
    ELASTIC_OUT,
    ELASTIC_IN_OUT,

    /// <summary>Hops at the end, like something that is dropped.</summary>
    BOUNCE_IN,

    /// <summary>Hops at the start.</summary>
    BOUNCE_OUT,
    BOUNCE_IN_OUT,
    BACK_IN,
    BACK_OUT,
    BACK_IN_OUT,
    EXPONENTIAL_IN,
    EXPONENTIAL_OUT,
    EXPONENTIAL_IN_OUT,
    DAMP_OUT,
    DAMP_IN,

    /// <summary>Swings about the start value, more and more.</summary>
    DAMP_SELF_IN,

    /// <summary>Swings about the start value, less and less.</summary>
    DAMP_SELF_OUT,
    Noise_IN,
    Noise_IN_OUT,
    Noise_OUT,
}

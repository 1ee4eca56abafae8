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

    /// <summary>Bounces at the end, like something that is dropped.</summary>
    BOUNCE_IN,

    /// <summary>Bounces at the start.</summary>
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

    /// <summary>Oscillates about the start value with growing amplitude.</summary>
    DAMP_SELF_IN,

    /// <summary>Oscillates about the start value with decaying amplitude.</summary>
    DAMP_SELF_OUT,
    Noise_IN,
    Noise_IN_OUT,
    Noise_OUT,
}

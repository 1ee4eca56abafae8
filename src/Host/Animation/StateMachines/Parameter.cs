namespace Linxi.Host;

public enum ParameterKind
{
    Float,
    Bool,

    /// <summary>A float driven by the curves of the playing clips; 1 in clips without one.</summary>
    Curve,
}

/// <param name="SmoothTime">The time constant with which blend trees follow the value, so that the pose never jumps.</param>
public sealed record ParameterInfo(string Name, ParameterKind Kind, float SmoothTime)
{
    public bool IsNumber => Kind != ParameterKind.Bool;
}

/// <summary>The value of a parameter in one animator.</summary>
sealed class Parameter(ParameterInfo info)
{
    public ParameterInfo Info => info;
    public float Value { get; set; } = info.Kind == ParameterKind.Curve ? 1 : 0;
    public float AtStateStart { get; set; }
    public float Smoothed { get; private set; }

    public void Smooth(float seconds)
    {
        bool settled = info.SmoothTime <= 0 || Math.Abs(Value - Smoothed) < 1e-3f;
        Smoothed = settled ? Value : float.Lerp(Value, Smoothed, MathF.Exp(-seconds / info.SmoothTime));
    }
}

/// <summary>The parameters of one animator, by name.</summary>
sealed class Parameters : Dictionary<string, Parameter>;

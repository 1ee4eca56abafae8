namespace Linxi.Host;

public enum ParameterKind
{
    Float,
    Bool,

    /// <summary>A float that the playing clips drive; 1 in clips without a curve for it.</summary>
    Curve,
}

/// <param name="Ease">Seconds in which blends follow a jump of the value, so that the pose doesn't jump with it.</param>
public sealed record ParameterInfo(string Name, ParameterKind Kind, float Ease)
{
    public bool IsNumber => Kind != ParameterKind.Bool;
}

/// <summary>The value of a parameter in one animator.</summary>
sealed class Parameter(ParameterInfo info)
{
    public ParameterInfo Info => info;
    public float Value { get; set; } = info.Kind == ParameterKind.Curve ? 1 : 0;
    public float AtStateStart { get; set; }
    public float Eased { get; private set; }

    public void Ease(float seconds)
    {
        bool settled = info.Ease <= 0 || Math.Abs(Value - Eased) < 1e-3f;
        Eased = settled ? Value : float.Lerp(Value, Eased, MathF.Exp(-seconds / info.Ease));
    }
}

/// <summary>The parameters of one animator, by name.</summary>
sealed class Parameters : Dictionary<string, Parameter>;

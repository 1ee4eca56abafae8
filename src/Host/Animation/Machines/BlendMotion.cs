namespace Linxi.Host;

/// <summary>Mixes the motions that lie round the present value of one or two float parameters.</summary>
class BlendMotion(string[] by, (Vector2 At, Motion Motion)[] parts) : Motion
{
    protected (Vector2 At, Motion Motion)[] Parts => parts;

    public override IEnumerable<ClipMotion> Clips => parts.SelectMany(part => part.Motion.Clips);

    public override IEnumerable<float> Stops(string parameter) => parts.SelectMany(part =>
        Array.IndexOf(by, parameter) is >= 0 and var axis ? [part.At[axis]] : part.Motion.Stops(parameter));

    public override void Weigh(float weight, Parameters parameters, List<(ClipMotion Motion, float Weight)> mix)
    {
        var point = new Vector2(Value(parameters[by[0]]), by.Length > 1 ? Value(parameters[by[1]]) : 0);
        Span<float> shares = stackalloc float[parts.Length];
        Share(point, shares);
        float sum = 0;
        foreach (float share in shares)
            sum += share;
        for (int i = 0; i < parts.Length; i++)
            if (shares[i] > 0) parts[i].Motion.Weigh(weight * shares[i] / sum, parameters, mix);
    }

    protected virtual float Value(Parameter parameter) => parameter.Eased;

    // A motion fades out on the way to each of the others, and the fastest fade counts. On a line that is plain interpolation.
    protected virtual void Share(Vector2 point, Span<float> shares)
    {
        for (int i = 0; i < parts.Length; i++)
        {
            shares[i] = 1;
            foreach (var other in parts)
            {
                var way = other.At - parts[i].At;
                if (way != Vector2.Zero)
                    shares[i] = Math.Clamp(1 - Vector2.Dot(point - parts[i].At, way) / way.LengthSquared(), 0, shares[i]);
            }
        }
    }
}

namespace Linxi.Host;

/// <summary>The states, parameters and transitions of an <see cref="Animator"/>, as a file lists them.</summary>
public sealed record Machine(
    string Name,
    IReadOnlyDictionary<string, ParameterInfo> Parameters,
    IReadOnlyDictionary<string, MachineState> States,
    string Start,
    bool Mirrored) : IAsset<Machine>
{
    public static string[] Extensions { get; } = [".machine"];

    public static Machine Read(ContentFile file) => new MachineReader(file).Read();

    /// <summary>The values between which a parameter makes a difference; from 0 to 1 at least.</summary>
    public (float From, float To) RangeOf(string parameter)
    {
        float[] stops = [0, 1, .. States.Values.SelectMany(state => state.Motion.Stops(parameter))];
        return (stops.Min(), stops.Max());
    }
}

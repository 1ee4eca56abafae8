namespace Linxi.Host;

/// <summary>The states, parameters and transitions of an <see cref="Animator"/>, as a file lists them.</summary>
public sealed record AnimationStateMachine(
    string Name,
    IReadOnlyDictionary<string, ParameterInfo> Parameters,
    IReadOnlyDictionary<string, AnimationState> States,
    string Start,
    bool Mirrored) : IAsset<AnimationStateMachine>
{
    public static string[] Extensions { get; } = [".machine"];

    public static AnimationStateMachine Read(ContentFile file) => new StateMachineReader(file).Read();

    /// <summary>The range in which a parameter changes a blend; from 0 to 1 at least.</summary>
    public (float From, float To) RangeOf(string parameter)
    {
        float[] thresholds = [0, 1, .. States.Values.SelectMany(state => state.Motion.Thresholds(parameter))];
        return (thresholds.Min(), thresholds.Max());
    }
}

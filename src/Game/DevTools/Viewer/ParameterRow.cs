/*
 * Converts between a slider's fraction and a parameter's value, using the range that the state
 * machine gives. Bind must come first; until then Slide and Step return at once. Step reads the
 * value back from the animator, so the row also follows changes made elsewhere.
 */
namespace Linxi.Game;

/// <summary>A slider for one parameter of the state machine in the viewer.</summary>
public sealed class ParameterRow : Component
{
    public Label label;
    public Slider slider;

    Animator? animator;
    ParameterInfo? parameter;
    (float From, float To) range;

    public void Bind(Animator animator, ParameterInfo parameter)
    {
        this.animator = animator;
        this.parameter = parameter;
        range = animator.StateMachine!.RangeOf(parameter.Name);
    }

    public void Slide(float fraction)
    {
        if (animator == null || parameter == null) return;
        float value = float.Lerp(range.From, range.To, fraction);
        // A Bool parameter takes whole numbers only: over a range of 0 to 1, a fraction of 0.7
        // sets 1.
        animator.SetFloat(parameter.Name, parameter.Kind == ParameterKind.Bool ? MathF.Round(value) : value);
    }

    protected override void Step()
    {
        if (animator == null || parameter == null) return;
        float value = animator.GetFloat(parameter.Name);
        label.Text = $"{parameter.Name}  {value:0.##}";
        slider.Value = (value - range.From) / (range.To - range.From);
    }
}

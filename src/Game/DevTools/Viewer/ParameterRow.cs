namespace Linxi.Game;

/// <summary>A slider for one parameter of the machine in the viewer.</summary>
public sealed class ParameterRow : Component
{
    public Label label;
    public Slider slider;

    Animator animator;
    ParameterInfo parameter;
    (float From, float To) range;

    public void Bind(Animator shown, ParameterInfo info) =>
        (animator, parameter, range) = (shown, info, shown.Machine!.RangeOf(info.Name));

    public void Slide(float share)
    {
        float value = float.Lerp(range.From, range.To, share);
        animator.SetFloat(parameter.Name, parameter.Kind == ParameterKind.Bool ? MathF.Round(value) : value);
    }

    protected override void Step()
    {
        float value = animator.GetFloat(parameter.Name);
        label.Text = $"{parameter.Name}  {value:0.##}";
        slider.Value = (value - range.From) / (range.To - range.From);
    }
}

/*
 * Flips the state on each click and passes it on; the mark copies Checked in LateStep, so code can
 * set the field directly, and Change is then not invoked.
 */
namespace Linxi.Host;

/// <summary>A toggle. Its operation gets the new state.</summary>
public sealed class CheckBox : Control
{
    public bool Checked;
    public Operation? Change;

    public string Image = "white", Icon = "white";
    public Color Ink = Color.White;

    public Sprite? Mark;

    public override void BuildChildren()
    {
        Face = this.Sprite("face", Image, Size, Color);
        Mark = this.Sprite("mark", Icon, Size * 0.75f, Ink);
    }

    public override void OnClick()
    {
        Checked = !Checked;
        Change?.Invoke(Owner, Checked);
    }

    protected override void LateStep() => Mark?.On = Checked;
}

/*
 * Show samples the curve at even steps, both ends included, and adds one copy of the dot template
 * per sample.
 */
namespace Linxi.Game;

/// <summary>Plots a curve as a row of dots, scaled to its greatest value.</summary>
public sealed class CurvePlot : Component
{
    const int Dots = 48;

    public Label caption;
    public SceneObject dotTemplate;
    public Vector2 area = new(136, 50);

    public void Show(string name, Curve curve)
    {
        float[] values = [.. Enumerable.Range(0, Dots).Select(i => curve.Evaluate((float)i / (Dots - 1)))];
        float highest = values.Max(Math.Abs);
        caption.Text = $"{name}  {highest:0.0}";
        foreach (var (i, value) in values.Index())
        {
            var dot = dotTemplate.Copy(Owner);
            dot.Active = true;
            // Both coordinates stay within -0.5 and 0.5 before scaling by the area: with a highest
            // of 4, a value of -2 gives -0.25. A curve of zeros stays on the middle line.
            var place = new Vector2((float)i / (Dots - 1) - 0.5f, highest > 0 ? value / highest / 2 : 0);
            dot.LocalPosition = new Vector3(place * area, 0);
        }
    }
}

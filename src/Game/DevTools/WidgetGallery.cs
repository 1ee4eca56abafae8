/*
 * Fills two lists at the start with copies of sample rows, one row for each easing method and then
 * a fixed number of plain rows. After that, Step keeps the bar moving and Note shows the latest
 * event passed to it.
 */
namespace Linxi.Game;

/// <summary>The scene "_widgets": every widget and every easing in motion, to be looked at in any window.</summary>
public sealed class WidgetGallery : Component
{
    const int ListRows = 30;

    public SceneObject easingSample, rowSample;
    public Label lastEvent;
    public Bar bar;

    public void Note(object what) => lastEvent.Text = what is SceneObject button ? button.Name : $"{what}";

    protected override void Started()
    {
        foreach (var method in Enum.GetValues<UITweener.Method>())
            AddCopy(easingSample, (int)method, method.ToString()).GetBelow<TweenPosition>()!.method = method;
        for (int row = 0; row < ListRows; row++) AddCopy(rowSample, row, $"Row {row + 1}");
    }

    /// <summary>
    /// The fraction of real time over 3 fills the bar in three seconds, then starts again: at 7.5
    /// it is 0.5.
    /// </summary>
    protected override void Step() => bar.Value = (float)(Time.Real / 3 % 1);

    static SceneObject AddCopy(SceneObject sample, int place, string text)
    {
        var copy = sample.Copy(sample.Parent);
        // The leading zero makes the names sort as text in order of place, 02 before 10.
        copy.Name = $"{place:00}";
        copy.GetBelow<Label>()!.Text = text;
        copy.Active = true;
        copy.GetAbove<Grid>()!.ArrangeLater();
        return copy;
    }
}

namespace Linxi.Game;

/// <summary>The scene "_widgets", which shows every widget and every easing function.</summary>
public sealed class WidgetGallery : Component
{
    const int ListRows = 30;
    const float Seconds = 2;

    static readonly Vector3 Start = new(-36, -7, 0), End = new(36, -7, 0);

    public SceneObject easingTemplate, rowTemplate;
    public Label lastEvent;
    public Bar bar;

    public void Note(object value) => lastEvent.Text = value is SceneObject button ? button.Name : $"{value}";

    protected override void Started()
    {
        foreach (var method in Enum.GetValues<UITweener.Method>())
            AddRunner(method).Add(WidgetTween(method));
        foreach (var function in Enum.GetValues<CTweenFunction>())
            AddRunner(function).Add(LevelTween(function));
        for (int row = 1; row <= ListRows; row++)
            AddCopy(rowTemplate, $"Row {row}");
        foreach (var button in Owner.GetAllBelow<UIButtonAction>())
            button.action = message => Note(message);
    }

    protected override void Step() => bar.Value = (float)(Time.Real / 3 % 1);

    static TweenPosition WidgetTween(UITweener.Method method) =>
        new() { from = Start, to = End, duration = Seconds, style = UITweener.Style.Loop, method = method };

    static CTweenPosition LevelTween(CTweenFunction function)
    {
        var tween = new CTweenPosition { fromV3 = Start, toV3 = End, duration = Seconds, tweenFunction = function };
        tween.dampShakTimes = 3;
        tween.dampMaxDis = 0.25f;
        tween.action = tween.begin;
        return tween;
    }

    SceneObject AddRunner(Enum easing) => AddCopy(easingTemplate, easing.ToString()).Child("runner")!;

    /// <summary>Adds a copy of a template to the grid in which it stands.</summary>
    internal static SceneObject AddCopy(SceneObject template, string text)
    {
        var copy = template.Copy(template.Parent);
        copy.Name = $"{template.Parent!.Children.Count:00}";
        copy.GetBelow<Label>()!.Text = text;
        copy.Active = true;
        copy.GetAbove<Grid>()!.ArrangeLater();
        return copy;
    }
}

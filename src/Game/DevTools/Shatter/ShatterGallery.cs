namespace Linxi.Game;

/// <summary>
/// The scene "_shatter": everything that shatters, with its pattern. A held mouse button breaks out pieces, B breaks it all,
/// R restores it, and the arrow keys walk along.
/// </summary>
public sealed class ShatterGallery : Component
{
    const float Pace = 8;

    public Camera eye;
    public SceneObject things;
    public PatternLines lines;

    SceneObject? shown;

    public List<CShatterTool> Tools => shown!.GetAllBelow<CShatterTool>();

    public void Break() => Tools.ForEach(tool => tool.RemoveAllPoly());

    public void Restore()
    {
        foreach (var tool in shown == null ? [] : Tools)
            tool.DoDestroy();
        shown?.Destroy();
        shown = things.Copy();
        shown.Active = true;
        foreach (var thing in shown.Children)
            thing.Active = true;
        lines.Tools = Tools;
    }

    protected override void Started() => Restore();

    protected override void Step()
    {
        if (Input.WentDown(Key.B)) Break();
        if (Input.WentDown(Key.R)) Restore();
        int steps = (Input.IsDown(Key.Right) ? 1 : 0) - (Input.IsDown(Key.Left) ? 1 : 0);
        float x = eye.Owner.Position.X + Pace * Time.Delta * steps;
        var ends = things.Children;
        eye.Owner.Position = eye.Owner.Position with { X = LoopClamp(x, ends[0].LocalPosition.X, ends[^1].LocalPosition.X) };

        lines.Pointer = Hit.UnderPointer(eye)?.Point;
    }

    /// <summary>Wraps a position around between two ends.</summary>
    static float LoopClamp(float x, float a, float b)
    {
        float span = Math.Abs(b - a), rest = (x - a) % span;
        return Math.Min(a, b) + (rest < 0 ? rest + span : rest);
    }
}

namespace Linxi.Game;

/// <summary>
/// The scene "_shatter": everything that shatters, with its pattern. A click breaks one piece, B breaks it all, R restores it,
/// and the arrow keys walk along.
/// </summary>
public sealed class ShatterGallery : Component
{
    const float Reach = 100, Pace = 8;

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

        var pointer = new Vector2(Input.MousePosition.X / Screen.Width, 1 - Input.MousePosition.Y / Screen.Height);
        var (origin, direction) = eye.RayThrough(pointer);
        var hit = Physics.Raycast(origin, direction, Reach, LayerMask.Of(CShatterTool.RemainLayer));
        lines.Pointer = hit?.Point;
        if (Input.WentDown(Key.MouseLeft)) hit?.Object.Get<CShatterTool>()?.Hit(hit.Value.Point);
    }

    /// <summary>Past one end it goes on from the other.</summary>
    static float LoopClamp(float x, float a, float b)
    {
        float span = Math.Abs(b - a), rest = (x - a) % span;
        return Math.Min(a, b) + (rest < 0 ? rest + span : rest);
    }
}

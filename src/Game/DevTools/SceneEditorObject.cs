namespace Linxi.Game;

/// <summary>Lets a developers' scene sketch lines over the level. G hides and shows them.</summary>
public sealed class SceneEditorObject : QuadRenderer
{
    readonly List<(Vector3 From, Vector3 To, Color Color)> lines = [];

    bool isHidden;

    /// <summary>Called in each step; what it draws lasts until the next.</summary>
    public Action? DrawGizmos { get; set; }

    public void Line(Vector3 from, Vector3 to, Color color) => lines.Add((from, to, color));

    public override void Fill(QuadBatch batch, in View view)
    {
        batch.Use(QuadBatch.Alpha);
        foreach (var (from, to, color) in lines)
            SceneLines.Line(batch, view, from, to, color);
    }

    protected override void LateStep()
    {
        if (Input.WentDown(Key.G)) isHidden = !isHidden;
        lines.Clear();
        if (!isHidden) DrawGizmos?.Invoke();
    }
}

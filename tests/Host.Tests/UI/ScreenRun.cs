namespace Linxi.Host.Tests;

/// <summary>A screen made from a layout, with a mouse that moves in UI units.</summary>
sealed class ScreenRun : HeadlessRun
{
    public ScreenRun(string layout, bool expectsErrors = false) : base(
        HostRun.Options with { ContentFolders = [Path.Combine(AppContext.BaseDirectory, "UI", "Content")] },
        ("Screen.xml", $"<UICamera><InputLog/>{layout}</UICamera>"))
    {
        ExpectsErrors = expectsErrors;
        Root = Assets.Get<Template>("Screen")!.Copy().Require<UICamera>();
        Step();
    }

    public UICamera Root { get; }

    /// <summary>The input that components of the screen received, in order.</summary>
    public List<string> Heard => Root.Owner.Require<InputLog>().Entries;

    public T Find<T>(string name) where T : class => Root.Owner.Find(name)!.Require<T>();

    public static void PointAt(float x, float y) => Input.Post(InputEvent.MouseAt(UICamera.ToPixels(new(x, y))));

    public void Click(float x, float y)
    {
        PointAt(x, y);
        Tap(Key.MouseLeft);
    }

    public void PressAt(float x, float y)
    {
        PointAt(x, y);
        Press(Key.MouseLeft);
    }

    public void ReleaseAt(float x, float y)
    {
        PointAt(x, y);
        Release(Key.MouseLeft);
    }

    public QuadBatch Draw()
    {
        var batch = new QuadBatch();
        Root.Fill(batch, default);
        return batch;
    }
}

/// <summary>Records the input of its object, and operations called by its descendants, in the log at the root.</summary>
public sealed class InputLog : Component, IWidgetListener
{
    public List<string> Entries { get; } = [];

    public void Note(object? what) => Owner.Root.Require<InputLog>().Entries.Add($"{(what as SceneObject)?.Name ?? what}");

    public void Empty() => Owner.GetBelow<TextBox>()!.Text = "";

    public void Back() => Note($"back from {Owner.Name}");

    public void OnPress(bool isDown) => Note(isDown ? "down" : "up");

    public void OnDrag(Vector2 delta) => Note($"drag {delta.X:0} {delta.Y:0}");

    public void OnClick() => Note("click");

    public void OnDoubleClick() => Note("double");
}

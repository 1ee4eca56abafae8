namespace Linxi.Host.Tests;

/// <summary>One screen made from a piece of layout, with a mouse that is moved in the screen's units.</summary>
sealed class ScreenRun : HeadlessRun
{
    public ScreenRun(string layout, bool expectsErrors = false) : base(
        HostRun.Options with { ContentFolders = [Path.Combine(AppContext.BaseDirectory, "Interface", "Content")] },
        ("Screen.xml", $"<InterfaceCamera><InputDiary/>{layout}</InterfaceCamera>"))
    {
        ExpectsErrors = expectsErrors;
        Root = Assets.Get<Template>("Screen")!.Copy().Require<InterfaceCamera>();
        Step();
    }

    public InterfaceCamera Root { get; }

    /// <summary>What the screen's components were told, in order.</summary>
    public List<string> Heard => Root.Owner.Require<InputDiary>().Entries;

    public T Find<T>(string name) where T : class => Root.Owner.Find(name)!.Require<T>();

    public static void PointAt(float x, float y) => Input.Post(InputEvent.MouseAt(InterfaceCamera.ToPixels(new(x, y))));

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

/// <summary>Writes down input to its own object, and operations called from below, in the diary at the root.</summary>
public sealed class InputDiary : Component, IWidgetListener
{
    public List<string> Entries { get; } = [];

    public void Note(object? what) => Owner.Root.Require<InputDiary>().Entries.Add($"{(what as SceneObject)?.Name ?? what}");

    public void Empty() => Owner.GetBelow<TextBox>()!.Text = "";

    public void Back() => Note($"back from {Owner.Name}");

    public void OnPress(bool isDown) => Note(isDown ? "down" : "up");

    public void OnDrag(Vector2 delta) => Note($"drag {delta.X:0} {delta.Y:0}");

    public void OnClick() => Note("click");

    public void OnDoubleClick() => Note("double");
}

namespace Linxi.Game;

/// <summary>
/// The scene that the program begins with, and what a developer wants to see in it. A scene without a camera of its own
/// gets a free one.
/// </summary>
public sealed record Inspection
{
    const string Studio = "_studio", BundleFolder = "bundles/", LevelFolder = BundleFolder + "_Scene";

    public sealed record Exhibit(string Path, Vector3 Place, float Yaw);

    public string? Scene { get; init; }
    public Exhibit[] Exhibits { get; init; } = [];
    public Vector3? From { get; init; }
    public Vector3? To { get; init; }

    /// <summary>Takes "path", "path@x,y,z" or "path@x,y,z,yaw".</summary>
    public Inspection Showing(string text)
    {
        string[] parts = text.Split('@', 2);
        Exhibit exhibit = Values.Numbers(parts.ElementAtOrDefault(1)?.Replace(',', ' ') ?? "0 0 0") switch
        {
            [var x, var y, var z] => new(parts[0], new(x, y, z), 0),
            [var x, var y, var z, var yaw] => new(parts[0], new(x, y, z), yaw),
            _ => throw new FormatException("a path, and after an @ three or four numbers"),
        };
        return this with { Exhibits = [.. Exhibits, exhibit] };
    }

    public void Open()
    {
        string name = Scene ?? (Exhibits.Length > 0 ? Studio : GameSetup.FirstScene);
        if (Assets.Locate($"Scenes/{name}", ".xml") == null) Bundles.Load(BundleHolding(name));
        if (Array.Find(Exhibits, exhibit => !Exists(exhibit.Path)) is { } missing)
            throw new StartFailure($"There is no model or template \"{missing.Path}\".");

        // Whichever scene comes first: one that saved without having read would write over the player's profile.
        Profile.LoadAll();
        var load = Scenes.Load(name);
        if (name != GameSetup.FirstScene) load.Then(null, Furnish);
    }

    static string BundleHolding(string scene) => Assets.Files
        .FirstOrDefault(file => file.Extension == ".xml" && file.Folder.StartsWith(LevelFolder)
            && file.Name.Equals(scene, StringComparison.OrdinalIgnoreCase))?.Folder[BundleFolder.Length..]
        ?? throw new StartFailure($"There is no scene \"{scene}\".");

    static bool Exists(string path) => Assets.Get<Template>(path) != null || Assets.Get<ModelAsset>(path) != null;

    public static SceneObject Put(Exhibit exhibit)
    {
        var shown = Assets.Get<Template>(exhibit.Path)?.Copy();
        if (shown == null)
        {
            shown = new SceneObject(exhibit.Path);
            shown.Add(new Model { Path = Assets.Get<ModelAsset>(exhibit.Path) }).BuildChildren();
        }
        (shown.Position, shown.Euler, shown.Active) = (exhibit.Place, new(0, exhibit.Yaw, 0), true);
        return shown;
    }

    void Furnish()
    {
        var boxes = Exhibits.SelectMany(exhibit => Put(exhibit).GetAllBelow<Renderer>()).Select(shown => shown.Bounds).ToList();
        if (Host.Scene.All<Camera>().Count > 0) return;

        // With nothing to frame, it stands where a hero would and looks along x.
        Vector3 from = new(0, 3.3f, 0), to = (From ?? from) + Vector3.UnitX;
        if (boxes.Count > 0)
        {
            var all = boxes.Aggregate((sum, box) => sum.With(box));
            (from, to) = (all.Center + new Vector3(0.45f, 0.25f, 1.1f) * Math.Max(all.Size.Length(), 1), all.Center);
        }
        FreeCamera.Make(From ?? from, To ?? to);
    }
}

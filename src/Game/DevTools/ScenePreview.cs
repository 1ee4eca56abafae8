namespace Linxi.Game;

/// <summary>
/// The scene that the program starts with, and objects to preview in it. A scene without a camera gets a
/// <see cref="FreeCamera"/>.
/// </summary>
public sealed record ScenePreview
{
    const string StudioScene = "_studio", BundleFolder = "bundles/", LevelFolder = BundleFolder + "_Scene";

    const float EyeHeight = 3.3f;
    static readonly Vector3 ViewDirection = new(0.45f, 0.25f, 1.1f);

    public sealed record PreviewObject(string Path, Vector3 Position, float Yaw);

    public string? Scene { get; init; }
    public PreviewObject[] Objects { get; init; } = [];
    public Vector3? CameraPosition { get; init; }
    public Vector3? CameraTarget { get; init; }

    /// <summary>Whether something other than the game itself is opened.</summary>
    public bool IsDevelopment => Objects.Length > 0 || Scene is not (null or GameSetup.FirstScene);

    /// <summary>Adds an object, given as "path", "path@x,y,z" or "path@x,y,z,yaw".</summary>
    public ScenePreview Showing(string text)
    {
        string[] parts = text.Split('@', 2);
        PreviewObject item = Values.Numbers(parts.ElementAtOrDefault(1)?.Replace(',', ' ') ?? "0 0 0") switch
        {
            [var x, var y, var z] => new(parts[0], new(x, y, z), 0),
            [var x, var y, var z, var yaw] => new(parts[0], new(x, y, z), yaw),
            _ => throw new FormatException("a path, and after an @ three or four numbers"),
        };
        return this with { Objects = [.. Objects, item] };
    }

    public void Open()
    {
        string name = Scene ?? (Objects.Length > 0 ? StudioScene : GameSetup.FirstScene);
        if (Assets.Locate($"Scenes/{name}", ".xml") == null) Bundles.Load(BundleOf(name));
        if (Array.Find(Objects, item => !Exists(item.Path)) is { } missing)
            throw new StartFailure($"There is no model or template \"{missing.Path}\".");

        // Loaded for every scene: one that saves without having loaded would overwrite the player's profile.
        Profile.LoadAll();
        var load = Scenes.Require(name);
        load.Then(null, () =>
        {
            if (load.Failure == null && name != GameSetup.FirstScene) SetUpScene();
        });
    }

    static string BundleOf(string scene) => Assets.Files
        .FirstOrDefault(file => file.Extension == ".xml" && file.Folder.StartsWith(LevelFolder)
            && file.Name.Equals(scene, StringComparison.OrdinalIgnoreCase))?.Folder[BundleFolder.Length..]
        ?? throw new StartFailure(
            $"There is no scene \"{scene}\". Those for developers are {string.Join(", ", DevScenes.Names)}.");

    static bool Exists(string path) => Assets.Get<Template>(path) != null || Assets.Get<ModelAsset>(path) != null;

    public static SceneObject Spawn(PreviewObject item)
    {
        var instance = Assets.Get<Template>(item.Path)?.Copy();
        if (instance == null)
        {
            instance = new SceneObject(item.Path);
            instance.Add(new Model { Path = Assets.Get<ModelAsset>(item.Path) }).BuildChildren();
        }
        instance.Position = item.Position;
        instance.Euler = new(0, item.Yaw, 0);
        instance.Active = true;
        return instance;
    }

    void SetUpScene()
    {
        var bounds = Objects.SelectMany(item => Spawn(item).GetAllBelow<Renderer>())
            .Where(renderer => renderer is not BlobShadow).Select(renderer => renderer.Bounds).ToList();
        if (Host.Scene.All<Camera>().Count > 0) return;

        // With no object to frame, the camera is at the hero's start position and looks along x.
        Vector3 from = new(0, EyeHeight, 0), to = (CameraPosition ?? from) + Vector3.UnitX;
        if (bounds.Count > 0)
        {
            var total = bounds.Aggregate((sum, next) => sum.With(next));
            from = total.Center + ViewDirection * Math.Max(total.Size.Length(), 1);
            to = total.Center;
        }
        FreeCamera.Create(CameraPosition ?? from, CameraTarget ?? to);
    }
}

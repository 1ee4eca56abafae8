namespace Linxi.Host;

/// <summary>Replaces the scene by one from the folder "Scenes" or from a loaded bundle.</summary>
public static class Scenes
{
    internal const string RootElement = "Scene";

    /// <summary>Loads a scene in a later step. If it cannot be read, the old one stays.</summary>
    public static Load Load(string name) => new Load<ContentFile>(() =>
    {
        var file = Locate(name) ?? throw new LoadFailure($"There is no scene \"{name}\"");
        Scene.Replace(file.Name, Read(file));
        return file;
    });

    /// <summary>Like <see cref="Load"/>, for a scene without which the game cannot go on: if it cannot be read, the game ends.</summary>
    public static Load Require(string name)
    {
        var load = Load(name);
        load.Then(null, () =>
        {
            if (load.Failure is { } failure) Engine.Fail(StartFailure.Reinstall(failure));
        });
        return load;
    }

    static ContentFile? Locate(string name) =>
        Assets.Locate($"Scenes/{name}", ".xml")
        ?? Bundles.Loaded.Select(bundle => Assets.Locate($"{bundle.Folder}/{name}", ".xml")).FirstOrDefault(file => file != null);

    static SceneObject[] Read(ContentFile file)
    {
        try
        {
            return ObjectReader.ReadScene(file);
        }
        catch (Exception error)
        {
            file.ReportDamage(error);
            throw new LoadFailure(error is UnreadableFile ? error.Message : $"The file {file} is damaged");
        }
    }
}

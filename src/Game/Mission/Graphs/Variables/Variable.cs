namespace Linxi.Game;

/// <summary>A variable of the logic graph on the same object: a number, a text or a list of objects.</summary>
public sealed class Variable : Component
{
    public string id = "";
    public string text = "";
    public List<SceneObject> objects = [];

    /// <summary>The value as the developers' overlay shows it.</summary>
    public string Shown =>
        objects.Count > 0 ? string.Join('|', objects.Select(found => found.Name))
        : text != "" ? text
        : $"{number:0.##}";

    [Setting]
    public float number
    {
        get;
        set
        {
            if (float.IsFinite(value)) field = value;
            else Log.Error($"{this}: \"{id}\" keeps {field}, because {value} is no number");
        }
    }
}

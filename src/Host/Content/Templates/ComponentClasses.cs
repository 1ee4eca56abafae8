namespace Linxi.Host;

/// <summary>The component classes that content can name: the public ones of the host and of the game.</summary>
static class ComponentClasses
{
    static Dictionary<string, Type> ByName => field ??= Engine.Options.Assemblies.Prepend(typeof(Engine).Assembly)
        .SelectMany(assembly => assembly.GetExportedTypes())
        .Where(type => type.IsSubclassOf(typeof(Component)) && !type.IsAbstract)
        .DistinctBy(type => type.Name)
        .ToDictionary(type => type.Name);

    public static IEnumerable<string> Names => ByName.Keys;

    public static Type? Named(string name) => ByName.GetValueOrDefault(name);
}

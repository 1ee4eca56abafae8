using System.Reflection;

namespace Linxi.Host;

/// <summary>Reads references to destroyed objects and components as null.</summary>
public static class Lifetime
{
    public static SceneObject? Alive(this SceneObject? target) => target is { IsDestroyed: false } ? target : null;

    public static T? Alive<T>(this T? target) where T : Component => target is { IsDestroyed: false } ? target : null;

    /// <summary>
    /// Clears the static fields of components that refer to something destroyed: they would keep its whole scene in memory.
    /// </summary>
    internal static void ForgetDestroyed()
    {
        const BindingFlags Static =
            BindingFlags.Static | BindingFlags.Public | BindingFlags.NonPublic | BindingFlags.DeclaredOnly;
        var fields = Engine.Options.Assemblies.SelectMany(assembly => assembly.GetTypes())
            .Where(type => type.IsSubclassOf(typeof(Component)) && !type.ContainsGenericParameters)
            .SelectMany(type => type.GetFields(Static))
            .Where(field => !field.IsInitOnly && !field.FieldType.IsValueType);
        foreach (var field in fields)
            if (field.GetValue(null) is SceneObject { IsDestroyed: true } or Component { Owner: not null, IsDestroyed: true })
                field.SetValue(null, null);
    }
}

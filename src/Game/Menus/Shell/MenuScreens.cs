using System.Reflection;

namespace Linxi.Game;

/// <summary>All declared screens by the routes that lead to them.</summary>
[ProcessWide]
public static class MenuScreens
{
    static readonly Dictionary<Type, MenuScreenAttribute> all = typeof(MenuScreens).Assembly.GetTypes()
        .Where(type => type.IsDefined(typeof(MenuScreenAttribute)))
        .ToDictionary(type => type, type => type.GetCustomAttribute<MenuScreenAttribute>()!);

    static readonly Dictionary<string, Type> byRoute = all
        .SelectMany(screen => screen.Value.Routes, (screen, route) => (route, screen.Key)).ToDictionary();

    static readonly Dictionary<Type, Func<string, bool>> conditions = all.Keys
        .Where(type => type.IsAssignableTo(typeof(IConditionalScreen)))
        .ToDictionary(
            type => type, type => type.GetMethod(nameof(IConditionalScreen.Answers))!.CreateDelegate<Func<string, bool>>());

    public static IReadOnlyDictionary<string, Type> ByRoute => byRoute;

    public static MenuScreenAttribute Declaration(Type screen) => all[screen];

    /// <summary>The screen that a route leads to, or null if there is none or it has nothing to show now.</summary>
    public static Type? Find(string route)
    {
        string[] parts = route.Split(':', 2);
        if (!byRoute.TryGetValue(parts[0], out var type)) return null;
        return conditions.TryGetValue(type, out var answers) && !answers(parts.ElementAtOrDefault(1) ?? "") ? null : type;
    }
}

using System.Reflection;

namespace Linxi.Game;

/// <summary>All declared screens by the ways that lead to them, and all that happens when the menu starts.</summary>
[ProcessWide]
public static class MenuScreens
{
    static readonly Dictionary<Type, MenuScreenAttribute> all = typeof(MenuScreens).Assembly.GetTypes()
        .Where(type => type.IsDefined(typeof(MenuScreenAttribute)))
        .ToDictionary(type => type, type => type.GetCustomAttribute<MenuScreenAttribute>()!);

    static readonly Dictionary<string, Type> byWay = all
        .SelectMany(screen => screen.Value.Ways, (screen, way) => (way, screen.Key)).ToDictionary();

    public static IReadOnlyDictionary<string, Type> ByWay => byWay;

    public static IReadOnlyList<MenuStart> Starts { get; } =
        [.. typeof(MenuScreens).Assembly.GetTypes().Where(type => type.IsSubclassOf(typeof(MenuStart)))
            .Select(type => (MenuStart)Activator.CreateInstance(type)!).OrderBy(start => start.Order)];

    public static MenuScreenAttribute Declaration(Type screen) => all[screen];

    /// <summary>The screen at the end of a way; null if there is none yet.</summary>
    public static Type? Find(string way) => byWay.GetValueOrDefault(way.Split(':')[0]);
}

using System.Reflection;

namespace Linxi.Host;

/// <summary>Cached reflection data of a class: its settings, callable methods and overridden hooks.</summary>
[ProcessWide]
sealed class ClassInfo
{
    const BindingFlags Public = BindingFlags.Public | BindingFlags.Instance;
    static readonly Dictionary<Type, ClassInfo> byType = [];
    readonly Type type;

    ClassInfo(Type type)
    {
        this.type = type;
        Steps = Overrides(nameof(Hook.Step));
        LateSteps = Overrides(nameof(Hook.LateStep));
    }

    public bool Steps { get; }
    public bool LateSteps { get; }

    public Setting[] Settings => field ??=
    [
        .. type.GetFields(Public).Where(member => !member.IsInitOnly).Select(member => new Setting(member)),
        .. type.GetProperties(Public).Where(member => member.IsDefined(typeof(SettingAttribute)))
            .Select(member => new Setting(member)),
    ];

    /// <summary>The public methods that a message can call, by name.</summary>
    public Dictionary<string, Method[]> Operations => field ??= type.GetMethods(Public)
        .Where(method => !method.IsSpecialName && !method.IsGenericMethod && method.GetParameters().Length <= 1)
        .Where(method => method.DeclaringType != typeof(Component) && method.DeclaringType != typeof(object))
        .GroupBy(method => method.Name)
        .ToDictionary(group => group.Key, group => group.Select(method => new Method(method)).ToArray());

    public static ClassInfo Of(Type type) => byType.TryGetValue(type, out var known) ? known : byType[type] = new ClassInfo(type);

    public Setting? Setting(string name) =>
        Array.Find(Settings, setting => setting.Name == name)
        ?? Array.Find(Settings, setting => setting.Name.Equals(name, StringComparison.OrdinalIgnoreCase));

    bool Overrides(string hook) =>
        type.GetMethod(hook, BindingFlags.NonPublic | BindingFlags.Instance, Type.EmptyTypes)?.DeclaringType != typeof(Component);

    public sealed class Method(MethodInfo method)
    {
        public Type? Parameter { get; } = method.GetParameters().FirstOrDefault()?.ParameterType;
        public MethodInvoker Invoker => field ??= MethodInvoker.Create(method);
    }
}

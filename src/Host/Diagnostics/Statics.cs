using System.Reflection;
using System.Runtime.CompilerServices;
using System.Text;

namespace Linxi.Host;

/// <summary>Marks a static field, or all those of a class, as belonging to the process rather than to one game.</summary>
[AttributeUsage(AttributeTargets.Field | AttributeTargets.Class)]
public sealed class LastingAttribute : Attribute;

/// <summary>Lets one process play many games: puts static fields, and what they hold, back to their first values.</summary>
[Lasting]
public static class Statics
{
    const BindingFlags Declared = BindingFlags.Public | BindingFlags.NonPublic | BindingFlags.DeclaredOnly;

    static readonly HashSet<Assembly> known = [];
    static readonly HashSet<object> seen = new(ReferenceEqualityComparer.Instance);
    static readonly List<(FieldInfo Field, object? Holder, object? Value)> places = [];
    static readonly List<(Array Array, Array Content)> arrays = [];

    /// <summary>The first call for an assembly takes note of the values; it has to come before its first game.</summary>
    public static void Reset(IEnumerable<Assembly> assemblies)
    {
        foreach (var (field, holder, value) in places)
            field.SetValue(holder, value);
        foreach (var (array, content) in arrays)
            Array.Copy(content, array, content.Length);
        foreach (var assembly in assemblies.Where(known.Add).ToList())
            Remember(assembly);
    }

    static void Remember(Assembly assembly)
    {
        var fields = assembly.GetTypes()
            .Where(type => !type.ContainsGenericParameters && !IsExempt(type))
            .SelectMany(type => type.GetFields(Declared | BindingFlags.Static))
            .Where(field => !field.IsLiteral && !field.IsDefined(typeof(LastingAttribute)));
        foreach (var field in fields)
        {
            object? value = field.GetValue(null);
            if (!field.IsInitOnly) places.Add((field, null, value));
            RememberInside(value);
        }
    }

    static bool IsExempt(Type type) =>
        type.IsDefined(typeof(LastingAttribute)) || type.IsDefined(typeof(CompilerGeneratedAttribute))
        || type.DeclaringType is { } outer && IsExempt(outer);

    // A read-only field cannot be given a new list, so the old list gets its old insides back.
    static void RememberInside(object? holder)
    {
        if (holder == null || !IsOurs(holder.GetType()) || !seen.Add(holder)) return;
        if (holder is Array array)
        {
            arrays.Add((array, (Array)array.Clone()));
            if (array.GetType().GetElementType()!.IsPrimitive) return;
            foreach (object? item in array)
                RememberInside(item);
            return;
        }
        for (var type = holder.GetType(); type != null; type = type.BaseType)
        {
            foreach (var field in type.GetFields(Declared | BindingFlags.Instance))
            {
                object? value = field.GetValue(holder);
                if (!holder.GetType().IsValueType) places.Add((field, holder, value));
                RememberInside(value);
            }
        }
    }

    static bool IsOurs(Type type) =>
        type.IsArray || type == typeof(StringBuilder) || type.Namespace == typeof(List<>).Namespace
        || known.Contains(type.Assembly) && !type.IsEnum && !type.IsAssignableTo(typeof(Delegate));
}

using System.Reflection;
using System.Runtime.CompilerServices;
using System.Text;

namespace Linxi.Host;

/// <summary>Marks a static field, or all those of a class, as state of the process rather than of one game.</summary>
[AttributeUsage(AttributeTargets.Field | AttributeTargets.Class)]
public sealed class ProcessWideAttribute : Attribute;

/// <summary>Lets one process play many games: restores static fields, and the objects they hold, to their first values.</summary>
[ProcessWide]
public static class Statics
{
    const BindingFlags Declared = BindingFlags.Public | BindingFlags.NonPublic | BindingFlags.DeclaredOnly;

    static readonly HashSet<Assembly> known = [];
    static readonly HashSet<object> visited = new(ReferenceEqualityComparer.Instance);
    static readonly List<(FieldInfo Field, object? Holder, object? Value)> savedFields = [];
    static readonly List<(Array Array, Array Elements)> savedArrays = [];

    /// <summary>The first call for an assembly captures the initial values, so it has to come before its first game.</summary>
    public static void Reset(IEnumerable<Assembly> assemblies)
    {
        foreach (var (field, holder, value) in savedFields)
            field.SetValue(holder, value);
        foreach (var (array, elements) in savedArrays)
            Array.Copy(elements, array, elements.Length);
        foreach (var assembly in assemblies.Where(known.Add).ToList())
            Capture(assembly);
    }

    static void Capture(Assembly assembly)
    {
        var fields = assembly.GetTypes()
            .Where(type => !type.ContainsGenericParameters && !IsExempt(type))
            .SelectMany(type => type.GetFields(Declared | BindingFlags.Static))
            .Where(field => !field.IsLiteral && !field.IsDefined(typeof(ProcessWideAttribute)));
        foreach (var field in fields)
        {
            object? value = field.GetValue(null);
            if (!field.IsInitOnly) savedFields.Add((field, null, value));
            CaptureObject(value);
        }
    }

    static bool IsExempt(Type type) =>
        type.IsDefined(typeof(ProcessWideAttribute)) || type.IsDefined(typeof(CompilerGeneratedAttribute))
        || type.DeclaringType is { } outer && IsExempt(outer);

    // A read-only field cannot be given a new list, so the fields of the old list are restored.
    static void CaptureObject(object? holder)
    {
        if (holder == null || !IsOurs(holder.GetType()) || !visited.Add(holder)) return;
        if (holder is Array array)
        {
            savedArrays.Add((array, (Array)array.Clone()));
            if (array.GetType().GetElementType()!.IsPrimitive) return;
            foreach (object? item in array)
                CaptureObject(item);
            return;
        }
        for (var type = holder.GetType(); type != null; type = type.BaseType)
        {
            foreach (var field in type.GetFields(Declared | BindingFlags.Instance))
            {
                object? value = field.GetValue(holder);
                if (!holder.GetType().IsValueType) savedFields.Add((field, holder, value));
                CaptureObject(value);
            }
        }
    }

    static bool IsOurs(Type type) =>
        type.IsArray || type == typeof(StringBuilder) || type.Namespace == typeof(List<>).Namespace
        || known.Contains(type.Assembly) && !type.IsEnum && !type.IsAssignableTo(typeof(Delegate));
}

using System.Buffers;
using System.Reflection;
using System.Runtime.CompilerServices;
using System.Text;
using System.Text.RegularExpressions;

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
    static readonly List<string> refusals = [];

    /// <summary>The first call for an assembly captures the initial values, so it has to come before its first game.</summary>
    /// <exception cref="InvalidOperationException">A field holds something whose state cannot be restored.</exception>
    public static void Reset(IEnumerable<Assembly> assemblies)
    {
        foreach (var (field, holder, value) in savedFields)
            field.SetValue(holder, value);
        foreach (var (array, elements) in savedArrays)
            Array.Copy(elements, array, elements.Length);
        foreach (var assembly in assemblies.Where(known.Add).ToList())
            Capture(assembly);
        if (refusals.Count > 0) throw TakeRefusals();
    }

    static void Capture(Assembly assembly)
    {
        var fields = assembly.GetTypes()
            .Where(type => !IsExempt(type))
            .SelectMany(type => type.GetFields(Declared | BindingFlags.Static))
            .Where(field => !field.IsLiteral && !field.IsDefined(typeof(ProcessWideAttribute)));
        foreach (var field in fields)
        {
            // Every closed type has fields of its own, and nothing lists those types.
            if (field.DeclaringType!.ContainsGenericParameters)
            {
                Refuse(field, "belongs to a generic class");
                continue;
            }
            object? value = field.GetValue(null);
            if (!field.IsInitOnly) savedFields.Add((field, null, value));
            CaptureObject(field, value);
        }
    }

    static bool IsExempt(Type type) =>
        type.IsDefined(typeof(ProcessWideAttribute)) || type.IsDefined(typeof(CompilerGeneratedAttribute))
        || type.DeclaringType is { } outer && IsExempt(outer);

    // A read-only field cannot be given a new list, so the fields of the old list are restored.
    static void CaptureObject(FieldInfo root, object? holder)
    {
        if (holder == null || IsImmutable(holder) || !visited.Add(holder)) return;
        var kind = holder.GetType();
        if (!IsRestorable(kind))
        {
            Refuse(root, $"holds a {kind}");
            return;
        }
        if (holder is Array array)
        {
            savedArrays.Add((array, (Array)array.Clone()));
            if (kind.GetElementType()!.IsPrimitive) return;
            foreach (object? item in array)
                CaptureObject(root, item);
            return;
        }
        for (var type = kind; type != null; type = type.BaseType)
        {
            foreach (var field in type.GetFields(Declared | BindingFlags.Instance))
            {
                object? value = field.GetValue(holder);
                if (!kind.IsValueType) savedFields.Add((field, holder, value));
                CaptureObject(root, value);
            }
        }
    }

    static bool IsImmutable(object value) =>
        value is string or Delegate or Type or Regex or StringComparer or SearchValues<char> or SearchValues<string> or Lock
        || value.GetType() is { IsPrimitive: true } or { IsEnum: true };

    static bool IsRestorable(Type type) =>
        type.IsArray || type.IsValueType || type == typeof(StringBuilder) || type.Namespace == typeof(List<>).Namespace
        || known.Contains(type.Assembly);

    static void Refuse(FieldInfo field, string reason) => refusals.Add($"{field.DeclaringType}.{field.Name} {reason}");

    static InvalidOperationException TakeRefusals()
    {
        string fields = string.Join('\n', refusals);
        refusals.Clear();
        return new($"""
            These static fields cannot be restored between two games:
            {fields}
            Use collections of System.Collections.Generic, or mark them [ProcessWide] if no game leaves anything in them.
            """);
    }
}

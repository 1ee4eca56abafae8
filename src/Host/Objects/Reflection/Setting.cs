using System.Reflection;

namespace Linxi.Host;

/// <summary>A serialized property: content can set it and copies keep it, as with every public field.</summary>
[AttributeUsage(AttributeTargets.Property)]
public sealed class SettingAttribute : Attribute;

/// <summary>A serialized member: a public field or a property marked as a setting.</summary>
sealed class Setting(MemberInfo member)
{
    public string Name => member.Name;
    public Type Type { get; } = (member as FieldInfo)?.FieldType ?? ((PropertyInfo)member).PropertyType;

    /// <summary>Whether the member is nullable.</summary>
    public bool IsOptional => NullabilityState.NotNull != (member is FieldInfo info
        ? new NullabilityInfoContext().Create(info)
        : new NullabilityInfoContext().Create((PropertyInfo)member)).ReadState;

    public object? Get(object holder) =>
        member is FieldInfo info ? info.GetValue(holder) : ((PropertyInfo)member).GetValue(holder);

    public void Set(object holder, object? value)
    {
        if (member is FieldInfo info) info.SetValue(holder, value);
        else ((PropertyInfo)member).SetValue(holder, value);
    }
}

/*
 * Turns the text of an attribute into a value of the type that the receiving field has. Parse asks
 * ParserOf for a parser, which looks in a table shared by the whole process and has MakeParser
 * work out an entry the first time a type is seen. Parsers for nullable types and lists are built
 * from the parsers of their inner types, so a new basic type works in lists at once. The asking
 * file is handed through because asset paths are located with it. Types that name objects or
 * operations get no value here; References resolves them later.
 */
using System.Collections;
using System.Globalization;
using System.Reflection;

namespace Linxi.Host;

/// <summary>
/// Parses the values in content files. A class takes part with a static <c>Parse(string)</c>. Invalid text throws a
/// <see cref="FormatException"/> whose message completes the words "expected …".
/// </summary>
[ProcessWide]
public static class Values
{
    /// <summary>
    /// Starts with the built-in types and grows through ParserOf. A null entry means that the type
    /// was examined and has no parser.
    /// </summary>
    static readonly Dictionary<Type, Func<string, ContentFile?, object>?> parsers = new()
    {
        [typeof(string)] = (text, _) => text,
        [typeof(bool)] = (text, _) => bool.TryParse(text, out bool value) ? value : throw new FormatException("true or false"),
        [typeof(int)] = (text, _) => int.TryParse(text, out int value) ? value : throw new FormatException("a whole number"),
        [typeof(float)] = (text, _) => Number(text),
        [typeof(Vector2)] = (text, _) =>
            Numbers(text) is [var x, var y] ? new Vector2(x, y) : throw new FormatException("two numbers"),
        [typeof(Vector3)] = (text, _) => Vector(text),
        [typeof(Vector4)] = (text, _) =>
            Numbers(text) is { Length: 4 } all ? new Vector4(all) : throw new FormatException("four numbers"),
        [typeof(Quaternion)] = (text, _) => Quaternion.FromEuler(Vector(text)),
    };

    public static T Parse<T>(string text, ContentFile? file = null) => (T)Parse(typeof(T), text, file);

    /// <summary>
    /// A missing parser yields null, which becomes an exception, so the caller gets either a value
    /// or a throw.
    /// </summary>
    public static object Parse(Type type, string text, ContentFile? file) =>
        ParserOf(type)?.Invoke(text, file) ?? throw new FormatException($"nothing: content cannot write a {type.Name}");

    /// <summary>Parses a number. Null for anything else, "NaN" and "Infinity" included.</summary>
    public static float? NumberOrNull(string? text) =>
        float.TryParse(text, NumberStyles.Float, CultureInfo.InvariantCulture, out float value) && float.IsFinite(value)
            ? value
            : null;

    public static float Number(string text) => NumberOrNull(text) ?? throw new FormatException("a number");

    /// <summary>
    /// Numbers are separated by whitespace: "1 2.5" gives two, empty text gives an empty array, and
    /// one bad word makes the whole text fail.
    /// </summary>
    public static float[] Numbers(string text) => Array.ConvertAll(Words(text), Number);

    /// <summary>
    /// Items may contain spaces, as only the bar separates them: "left icon | b || c" gives "left
    /// icon", "b" and "c".
    /// </summary>
    public static string[] Items(string text) =>
        text.Split('|', StringSplitOptions.TrimEntries | StringSplitOptions.RemoveEmptyEntries);

    /// <summary>Parses a scale: one number for all axes, two for something flat, or three.</summary>
    internal static Vector3 Scale(string text) => Numbers(text) switch
    {
        [var all] => new Vector3(all),
        [var x, var y] => new Vector3(x, y, 1),
        _ => Vector(text),
    };

    /// <summary>Whether content could have written a value of this type.</summary>
    internal static bool IsData(Type type) => type.IsValueType || References.IsBoundLate(type) || ParserOf(type) != null;

    /// <summary>
    /// Null means that the type isn't a list to content. Only one-dimensional arrays and List
    /// itself count, not its subclasses or interfaces.
    /// </summary>
    internal static Type? ItemType(Type type) =>
        type.IsSZArray ? type.GetElementType()
        : type.IsGenericType && type.GetGenericTypeDefinition() == typeof(List<>) ? type.GenericTypeArguments[0]
        : null;

    /// <summary>
    /// Needs a type for which ItemType gives a result.
    /// </summary>
    internal static IList MakeList(Type type, object?[] items)
    {
        // The array has the exact item type, because the constructor of List<T> only accepts a
        // sequence of T and the items arrive as plain objects.
        var array = Array.CreateInstance(ItemType(type)!, items.Length);
        for (int i = 0; i < items.Length; i++)
            array.SetValue(items[i], i);
        return type.IsArray ? array : (IList)Activator.CreateInstance(type, [array])!;
    }

    static string[] Words(string text) => text.Split((char[]?)null, StringSplitOptions.RemoveEmptyEntries);

    /// <summary>
    /// With two numbers z becomes 0, which suits positions and angles; Scale fills in 1 instead, so
    /// that flat things keep their depth.
    /// </summary>
    static Vector3 Vector(string text) => Numbers(text) switch
    {
        [var x, var y] => new Vector3(x, y, 0),
        [var x, var y, var z] => new Vector3(x, y, z),
        _ => throw new FormatException("three numbers"),
    };

    /// <summary>
    /// Stores a null result too, so the reflection in MakeParser runs once for a type that has no
    /// parser.
    /// </summary>
    static Func<string, ContentFile?, object>? ParserOf(Type type) =>
        parsers.TryGetValue(type, out var known) ? known : parsers[type] = MakeParser(type);

    static Func<string, ContentFile?, object>? MakeParser(Type type)
    {
        // A boxed nullable is the same as its boxed plain value, so the plain parser serves for
        // both.
        if (Nullable.GetUnderlyingType(type) is { } plain) return ParserOf(plain);
        if (type.IsEnum) return (text, _) => Choice(type, text);
        if (ItemType(type) is { } item && ParserOf(item) is { } parseItem)
        {
            // Numbers and other primitives are split at whitespace, everything else at bars: int[]
            // reads "1 2 3" as three items, Vector2[] reads "1 2 | 3 4" as two.
            Func<string, string[]> split = item.IsPrimitive ? Words : Items;
            return (text, file) => MakeList(type, Array.ConvertAll(split(text), one => parseItem(one, file)));
        }

        var parse = type.GetMethod("Parse", BindingFlags.Public | BindingFlags.Static, [typeof(string)]);
        // Without DoNotWrapExceptions, a FormatException from Parse would arrive inside a
        // TargetInvocationException and its message would be lost to callers that expect the
        // former.
        object Written(string text, ContentFile? _) => parse.Invoke(null, BindingFlags.DoNotWrapExceptions, null, [text], null)!;
        if (!type.GetInterfaces().Any(face => face.Name == typeof(IAsset<>).Name && face.GenericTypeArguments[0] == type))
            return parse == null ? null : Written;

        // Paths contain no spaces. That distinguishes them from assets written out in place, such as curves.
        var load = typeof(Values).GetMethod(nameof(Asset), BindingFlags.NonPublic | BindingFlags.Static)!
            .MakeGenericMethod(type).CreateDelegate<Func<string, ContentFile?, object>>();
        // A type without Parse treats any text as a path, even one with spaces.
        return (text, file) => parse != null && text.Contains(' ') ? Written(text, file) : load(text, file);
    }

    /// <summary>
    /// Enum.TryParse also accepts bare numbers, including undefined ones such as "99". Asking for a
    /// letter keeps those out, so content has to use names.
    /// </summary>
    static object Choice(Type type, string text) =>
        text.Any(char.IsLetter) && Enum.TryParse(type, text, ignoreCase: true, out object? value)
            ? value
            : throw new FormatException($"one of {string.Join(", ", Enum.GetNames(type))}");

    /// <summary>
    /// For the hint, known paths lose the default folder, since authors may leave it out: with the
    /// folder "models", "models/tree" is compared as "tree".
    /// </summary>
    static object Asset<T>(string path, ContentFile? asker) where T : class, IAsset<T>
    {
        if (Assets.Locate<T>(path, asker) is { } file) return file.Need<T>();
        var known = Assets.Files.Where(file => T.Extensions.Contains(file.Extension))
            .Select(file => file.Path.StartsWith(T.Folder + "/") ? file.Path[(T.Folder.Length + 1)..] : file.Path);
        throw new FormatException($"the path of a {typeof(T).Name}{Spelling.Hint(path, known)}");
    }
}

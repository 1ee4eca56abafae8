/*
 * Interpolates a value over time from a list of keys that Add keeps sorted, with no two at one
 * time. Evaluate relies on both: it searches forwards for the pair around a time and divides by
 * the distance between them. Parse and the constructor both fill the list through Add, but differ
 * on a repeated time: the constructor skips the later key, while Parse throws.
 */
namespace Linxi.Host;

/// <summary>
/// Tangents are slopes in value per unit of time. InTangent shapes the stretch before the key,
/// OutTangent the one after.
/// </summary>
public readonly record struct Keyframe(float Time, float Value, float InTangent = 0, float OutTangent = 0);

/// <summary>A cubic Hermite curve through key frames, clamped at its ends.</summary>
public sealed class Curve : IAsset<Curve>
{
    readonly List<Keyframe> keys = [];

    public Curve(params ReadOnlySpan<Keyframe> keys)
    {
        foreach (var key in keys)
            Add(key);
    }

    public static string[] Extensions { get; } = [".curve"];
    public static string Folder => "Curves";

    public IReadOnlyList<Keyframe> Keys => keys;

    /// <summary>Adds a key frame. False if there is already one at the same time.</summary>
    public bool Add(Keyframe key)
    {
        if (keys.Exists(other => other.Time == key.Time)) return false;
        // If no key is earlier, FindLastIndex gives -1 and the key goes to the front.
        keys.Insert(keys.FindLastIndex(other => other.Time < key.Time) + 1, key);
        return true;
    }

    public float Evaluate(float time)
    {
        if (keys.Count == 0) return 0;
        // Negated so that a time of NaN also ends here, with the first value.
        if (!(time > keys[0].Time)) return keys[0].Value;
        if (time >= keys[^1].Time) return keys[^1].Value;

        int next = 1;
        while (keys[next].Time < time)
            next++;
        Keyframe a = keys[next - 1], b = keys[next];
        float span = b.Time - a.Time, t = (time - a.Time) / span, u = 1 - t;
        // Slopes are multiplied by the span because t runs from 0 to 1. From (0, 0) to (2, 4) with
        // flat tangents, time 0.5 gives 0.625; with slopes of 2 it gives 1, a straight line.
        return u * u * ((1 + 2 * t) * a.Value + t * span * a.OutTangent)
            + t * t * ((3 - 2 * t) * b.Value - u * span * b.InTangent);
    }

    public static Curve Read(ContentFile file) => Parse(file.ReadText());

    /// <summary>Parses keys of "time value", "time value slope" or "time value in out", on lines or separated by "|".</summary>
    public static Curve Parse(string text)
    {
        var curve = new Curve();
        foreach (string line in text.Split(['|', '\n'], StringSplitOptions.TrimEntries | StringSplitOptions.RemoveEmptyEntries))
        {
            // This skips up to the next bar or line break, as both separate keys.
            if (line.StartsWith('#')) continue;
            Keyframe key = Values.Numbers(line) switch
            {
                [var time, var value] => new(time, value),
                [var time, var value, var slope] => new(time, value, slope, slope),
                [var time, var value, var entry, var exit] => new(time, value, entry, exit),
                _ => throw new FormatException("keys of the form \"time value [in [out]]\""),
            };
            if (!curve.Add(key)) throw new FormatException($"only one key at time {key.Time}");
        }
        return curve;
    }
}

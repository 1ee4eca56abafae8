namespace Linxi.Game;

/// <summary>Small helpers for texts, times, vectors and angles; rewards and levels are in the files beside this one.</summary>
public static partial class CommonTools
{
    const int CodeOffset = 11;
    const float MinSlowTimeScale = 0.5f;

    /// <summary>The time scale for animations that would take too long in full slow motion.</summary>
    public static float SlowTimeScale => Math.Max(Time.Speed, MinSlowTimeScale);

    /// <summary>Obfuscates a saved key or text by shifting its UTF-16 code units. The result may hold any code unit.</summary>
    public static string EncodeString(string str) => Shift(str, CodeOffset);

    public static string DecodeString(string str) => Shift(str, -CodeOffset);

    public static int ParseInt(string text, int otherwise = 0) => int.TryParse(text, out int number) ? number : otherwise;

    /// <summary>"01:05", and from an hour on "1:02:05".</summary>
    public static string FormatTime(int seconds)
    {
        string withinHour = $"{seconds % 3600 / 60:00}:{seconds % 60:00}";
        return seconds < 3600 ? withinHour : $"{seconds / 3600}:{withinHour}";
    }

    /// <summary>"02:03:04", and from a day on "1:02:03:04".</summary>
    public static string FormatTime(TimeSpan timeSpan) => timeSpan.ToString(timeSpan.Days > 0 ? @"d\:hh\:mm\:ss" : @"hh\:mm\:ss");

    public static DateTime FromJavaMillis(long milliseconds) => DateTime.UnixEpoch.AddMilliseconds(milliseconds);

    public static string Vector3ToString(Vector3 vec) => $"{vec.X},{vec.Y},{vec.Z}";

    /// <summary>Reads "x,y,z". Components from the first invalid one on stay 0.</summary>
    public static Vector3 StringToVector3(string str)
    {
        string[] parts = str.Split(',');
        var vector = Vector3.Zero;
        for (int axis = 0; axis < 3; axis++)
        {
            if (Values.NumberOrNull(parts.ElementAtOrDefault(axis)) is not { } value)
            {
                Log.Error($"Expected three numbers x,y,z, found \"{str}\"");
                break;
            }
            vector[axis] = value;
        }
        return vector;
    }

    /// <summary>The nearest entry of an ascending array; a tie goes to the lower.</summary>
    public static float Approximate(float value, ReadOnlySpan<float> array)
    {
        if (array.IsEmpty) return value;
        int nearest = 0;
        while (nearest + 1 < array.Length && value > (array[nearest] + array[nearest + 1]) / 2)
            nearest++;
        return array[nearest];
    }

    static string Shift(string text, int by) => string.Create(text.Length, (text, by), static (codeUnits, source) =>
    {
        for (int i = 0; i < codeUnits.Length; i++)
            codeUnits[i] = unchecked((char)(source.text[i] + source.by));
    });
}

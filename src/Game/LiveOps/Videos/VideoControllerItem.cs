using System.Text.Json.Serialization;

namespace Linxi.Game;

/// <summary>The server's limits for videos that pay a reward.</summary>
public sealed class VideoControllerItem
{
    /// <summary>The minutes to wait before the next video, by the number of those already watched today.</summary>
    [JsonPropertyName("time"), JsonRequired]
    public int[] interval = [];

    /// <summary>The number of videos a day.</summary>
    [JsonPropertyName("count"), JsonRequired]
    public int totalCount;

    /// <summary>The minimum number of minutes between two interstitial adverts.</summary>
    [JsonRequired]
    public int splash;

    /// <summary>The minutes to wait before a video of the day, counted from 0; −1 if there is no such video.</summary>
    public float GetTime(int index)
    {
        if (index < 0 || index >= totalCount || interval.Length == 0) return -1;
        return index == 0 ? 0 : interval[Math.Min(index, interval.Length) - 1];
    }

    public override string ToString() =>
        $"totalCount:{totalCount}\ninterval:{string.Concat(interval.Select(minutes => $"{minutes},"))}\nsplash:{splash}";

    /// <summary>Parses the limits; null when the text is no such record.</summary>
    public static VideoControllerItem? FromJson(string jsonString) =>
        Json.ReadOrNull<VideoControllerItem>(jsonString);
}

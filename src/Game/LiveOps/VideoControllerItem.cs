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

    /// <summary>The least minutes between two interstitial adverts.</summary>
    [JsonRequired]
    public int splash;

    /// <summary>Null for a text that isn't such a record.</summary>
    public static VideoControllerItem? FromJson(string jsonString) =>
        Json.ReadOrNull<VideoControllerItem>(NoticeDatas.StripBom(jsonString));
}

using System.Text.Json;
using System.Text.Json.Serialization;

namespace Linxi.Server;

/// <summary>
/// A text in English, Chinese and optionally other languages, by their codes. A missing translation falls back to English.
/// </summary>
sealed record LocalizedText(string En, string Zh)
{
    [JsonExtensionData]
    public Dictionary<string, JsonElement> Others { get; init; } = [];

    public string For(RequestContext context) =>
        context.Language == "zh" ? Zh : Others.TryGetValue(context.Language, out var text) ? $"{text}" : En;
}

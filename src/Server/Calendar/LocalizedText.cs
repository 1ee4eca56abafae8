using System.Text.Json;
using System.Text.Json.Serialization;

namespace Linxi.Server;

/// <summary>A text in English, Chinese, and any other language by its code. What lacks a translation is English.</summary>
sealed record LocalizedText(string En, string Zh)
{
    [JsonExtensionData]
    public Dictionary<string, JsonElement> Others { get; init; } = [];

    public string For(RequestContext context) =>
        context.Language == "zh" ? Zh : Others.TryGetValue(context.Language, out var text) ? $"{text}" : En;
}

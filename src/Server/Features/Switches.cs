using System.Text.Json;

namespace Linxi.Server;

/// <summary>Settings that operators change for all players. Texts are sent as they are, all other values as JSON.</summary>
sealed class Switches(CalendarFolder calendar)
{
    readonly Dictionary<string, JsonElement> values = calendar.Read<Dictionary<string, JsonElement>>("switches.json") ?? [];

    /// <summary>The code of this server's version. It replaces "current" in lists of version codes.</summary>
    static string VersionCode =>
        typeof(Switches).Assembly.GetName().Version is { } version
            ? (version.Major * 10000 + version.Minor * 100 + version.Build).ToString()
            : "0";

    public string? Read(string name) =>
        !values.TryGetValue(name, out var value) ? null
        : value.ValueKind == JsonValueKind.String ? value.GetString()!.Replace("current", VersionCode)
        : Json.Write(value);

    public int Number(string name) => int.TryParse(Read(name), out int number) ? number : 0;
}

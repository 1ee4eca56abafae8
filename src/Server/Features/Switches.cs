using System.Text.Json;

namespace Linxi.Server;

/// <summary>What operators switch for all players: texts go out as they stand, anything else as JSON.</summary>
sealed class Switches(CalendarFolder calendar)
{
    readonly Dictionary<string, JsonElement> values = calendar.Read<Dictionary<string, JsonElement>>("switches.json") ?? [];

    /// <summary>In a list of version codes, "current" is that of this server.</summary>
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

namespace Linxi.Server;

/// <summary>
/// The parsed address of a request: a route of <see cref="GameServer"/> and its parameter. Package, channel and everything else
/// in the query are ignored.
/// </summary>
sealed record Address(string Path, string Route, string Parameter)
{
    const string Cache = "/webcache/";

    public static Address Of(string method, string target)
    {
        string[] halves = target.Split('?', 2);
        string path = Uri.UnescapeDataString(halves[0]);
        var query = Query(halves.ElementAtOrDefault(1) ?? "");
        string parameter = query.GetValueOrDefault("para") ?? query.GetValueOrDefault("ai") ?? "";
        if (!path.StartsWith(Cache)) return new(path, $"{method} {path}", parameter);

        // The game builds one address whose parameters follow without a "?".
        string name = path[(path.LastIndexOf('/') + 1)..].Split('&')[0];
        return new(path, $"{method} {name} {query.GetValueOrDefault("k")}".TrimEnd(), parameter);
    }

    static Dictionary<string, string> Query(string text)
    {
        var values = new Dictionary<string, string>();
        foreach (string[] pair in text.Split('&').Select(piece => piece.Split('=', 2)))
            values.TryAdd(pair[0], Uri.UnescapeDataString(pair.ElementAtOrDefault(1) ?? ""));
        return values;
    }
}

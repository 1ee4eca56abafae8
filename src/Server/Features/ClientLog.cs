namespace Linxi.Server;

/// <summary>The latest log entries that games send: purchases, faults, and real-name logins and logouts.</summary>
sealed class ClientLog(Database database)
{
    const int Kept = 10_000;

    /// <summary>A handler that stores entries of a kind, without the player's ID.</summary>
    public Func<RequestContext, string> Keep(string kind) => context =>
        Write(context, kind, context.Text.Replace(context.LastId, "", StringComparison.OrdinalIgnoreCase));

    public string KeepSession(RequestContext context) =>
        Write(context, "session", string.Join(',', new[] { "bt", "ot", "ct" }.Select(field => Number(context.Text, field))));

    static decimal Number(string json, string field) =>
        decimal.TryParse(Json.Field(json, field), out decimal number) ? number : throw new Refusal($"\"{field}\" is no number");

    string Write(RequestContext context, string kind, string text)
    {
        database.Execute($"INSERT INTO log (time, kind, text) VALUES ({context.Now}, {kind}, {text})");
        database.Execute($"DELETE FROM log WHERE line <= (SELECT max(line) FROM log) - {Kept}");
        return Reply.Done;
    }
}

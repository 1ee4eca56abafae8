namespace Linxi.Server;

/// <summary>The newest lines that games report: purchases, faults, and when real-name sessions begin and end.</summary>
sealed class ClientLog(Database database)
{
    const int Kept = 10_000;

    /// <summary>A line never names its player.</summary>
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

namespace Linxi.Server;

/// <summary>
/// Makes claims idempotent: a game that missed the reply sends the same claim ID again and gets the same reply.
/// </summary>
sealed class Receipts(Database database)
{
    public Func<RequestContext, string?> Once(Func<RequestContext, string> handler) => context =>
    {
        byte[] claim = RequestContext.Hash(string.Join('\n', context.Claim, context.Route, context.Parameter, context.Text));
        string? reply = database.QueryFirst($"SELECT reply FROM receipts WHERE claim = {claim}", row => row.GetString(0));
        if (reply != null) return reply;

        reply = context.Run(handler);
        database.Execute($"INSERT INTO receipts (claim, reply, time) VALUES ({claim}, {reply}, {context.Now})");
        return reply;
    };
}

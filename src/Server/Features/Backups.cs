using System.Text.RegularExpressions;

namespace Linxi.Server;

/// <summary>
/// The latest backup of each profile. A phone number would prove nothing unless it was verified by a message, so it is neither
/// kept nor needed: the restore code, which the game can compute and show, reads the backup from any computer.
/// </summary>
sealed partial class Backups(Database database)
{
    const string Base32 = "ABCDEFGHIJKLMNOPQRSTUVWXYZ234567";
    const int CodeLength = 20, BitsEach = 5;

    public static string CheckPhone(string number) =>
        Phone().IsMatch(number) ? "ok" : throw new Refusal("that is no phone number");

    public string Save(RequestContext context)
    {
        CheckPhone(context.LastId);
        byte[] player = context.PlayerOf(context.FirstId), code = RequestContext.Hash(RestoreCode(context.FirstId));
        bool isKnown = database.QueryNumber($"SELECT count(*) FROM backups WHERE player = {player}") > 0;
        if (!isKnown && database.IsShortOfRoom) throw new Refusal("there is no room for more backups");
        database.Execute($"INSERT OR REPLACE INTO backups (player, code, profile) VALUES ({player}, {code}, {context.Text})");
        return Reply.Done;
    }

    public string Read(RequestContext context)
    {
        byte[] code = RequestContext.Hash(context.LastId.Replace("-", "").ToUpperInvariant());
        return database.QueryFirst($"SELECT profile FROM backups WHERE code = {code}", row => row.GetString(0)) ?? "nodata";
    }

    /// <summary>The first 100 bits of a hash in base 32, five bits for each character.</summary>
    static string RestoreCode(string user)
    {
        var bits = new BigInteger(RequestContext.Hash($"restore:{user}"), isUnsigned: true, isBigEndian: true);
        return string.Concat(Enumerable.Range(1, CodeLength).Select(sign => Base32[(int)(bits >> (256 - sign * BitsEach) & 31)]));
    }

    [GeneratedRegex(@"^1\d{10}\z")]
    private static partial Regex Phone();
}

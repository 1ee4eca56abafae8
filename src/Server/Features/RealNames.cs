using System.Globalization;

namespace Linxi.Server;

/// <summary>
/// Checks names with Chinese identity numbers. There is no register to ask, so any valid number is accepted, at once or after
/// some seconds. Neither name nor number is kept.
/// </summary>
sealed class RealNames(Database database, Switches switches)
{
    const int Length = 18;
    const string CheckSigns = "10X98765432";

    static readonly int[] Weights = [7, 9, 10, 5, 8, 4, 2, 1, 6, 3, 7, 9, 10, 5, 8, 4, 2];

    readonly int seconds = switches.Number("verifySeconds");

    public string Verify(RequestContext context)
    {
        if (!IsSound(Json.Field(context.Text, "idNumber").Trim().ToUpperInvariant(), context.Now)) return Result();
        if (seconds <= 0) return Result(pi: NewId());

        string ticket = NewId();
        database.Execute($"INSERT INTO verifications (ticket, due) VALUES ({ticket}, {context.Now + seconds * 1000L})");
        return Result(ai: ticket);
    }

    public string Check(RequestContext context)
    {
        long due = database.QueryNumber($"SELECT due FROM verifications WHERE ticket = {context.Parameter}");
        return due == 0 ? Result() : context.Now < due ? Result(ai: context.Parameter) : Result(pi: NewId());
    }

    /// <summary>Formats a result: "pi" for a verified person, "ai" for a pending check, neither for a refusal.</summary>
    static string Result(string ai = "", string pi = "") =>
        Json.Write(new { errcode = ai + pi == "" ? 1 : 0, errmsg = ai + pi == "" ? "not verified" : "ok", ai, pi });

    static string NewId() => Guid.NewGuid().ToString("N");

    static bool IsSound(string number, long now) =>
        number.Length == Length && number[..^1].All(char.IsAsciiDigit)
        && DateOnly.TryParseExact(number[6..14], "yyyyMMdd", null, DateTimeStyles.None, out var born) && born <= Day.Of(now)
        && number[^1] == CheckSigns[Weights.Select((weight, index) => weight * (number[index] - '0')).Sum() % CheckSigns.Length];
}

namespace Linxi.Server;

/// <summary>Gift codes. The game itself makes sure that each type works only once.</summary>
sealed class Gifts(CalendarFolder calendar, bool operatorCodes)
{
    const int FirstOperatorType = 100, LastOperatorType = 110;

    readonly List<Gift> gifts = calendar.ReadList<Gift>("gifts.json");

    public string Read(string code)
    {
        var gift = gifts.Find(gift => gift.Code.Equals(code.Trim(), StringComparison.OrdinalIgnoreCase));
        return gift == null || (IsForOperators(gift) && !operatorCodes)
            ? "invalid"
            : Json.Write(new { type = gift.Type, count = gift.Count });
    }

    public string TypesThatWorkOnce() =>
        string.Join(',', gifts.Where(gift => !IsForOperators(gift)).Select(gift => gift.Type).Distinct());

    // These codes make testers, open every map or change the server.
    static bool IsForOperators(Gift gift) => gift.Type is >= FirstOperatorType and <= LastOperatorType;
}

sealed record Gift(string Code, int Type, int Count = 1);

namespace Linxi.Game;

/// <summary>An entry for the server's log.</summary>
public sealed class LogItem
{
    /// <summary>The kind of entry: 0 for a payment, 1 for a report.</summary>
    public int category;
    public int type;
    public string orderNumber = "";
    public string log = "";
}

namespace Linxi.Game;

/// <summary>A line for the server's log.</summary>
public sealed class LogItem
{
    /// <summary>0 a payment, 1 a report.</summary>
    public int category;
    public int type;
    public string orderNumber = "";
    public string log = "";
}

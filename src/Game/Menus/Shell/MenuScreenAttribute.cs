namespace Linxi.Game;

/// <summary>Declares a screen. The menu makes it on first use, from the layout "Menu/" and the name of its class.</summary>
/// <param name="routes">What leads here, such as "settings". A colon may follow with a detail: "gun:AK47".</param>
[AttributeUsage(AttributeTargets.Class)]
public sealed class MenuScreenAttribute(int tag, params string[] routes) : Attribute
{
    public int Tag => tag;
    public IReadOnlyList<string> Routes => routes;

    /// <summary>Of a page: the way back.</summary>
    public string Parent { get; init; } = "";

    /// <summary>Of a page: the template in "Menu/Views" that stands behind it.</summary>
    public string View { get; init; } = "Picture";
}

namespace Linxi.Game;

/// <summary>Declares a screen. The menu makes it on first use, from the layout "Menu/" and the name of its class.</summary>
/// <param name="tag">The screen's own number, any that no other has. <see cref="Menu.currentMenuTag"/> tells it.</param>
/// <param name="routes">Routes to the screen, such as "settings". A detail may follow after a colon: "gun:AK47".</param>
[AttributeUsage(AttributeTargets.Class)]
public sealed class MenuScreenAttribute(int tag, params string[] routes) : Attribute
{
    public int Tag => tag;
    public IReadOnlyList<string> Routes => routes;

    /// <summary>The route of the page to which the way back leads.</summary>
    public string Parent { get; init; } = "";

    /// <summary>The template in "Menu/Views" that is shown behind a page.</summary>
    public string View { get; init; } = "Picture";
}

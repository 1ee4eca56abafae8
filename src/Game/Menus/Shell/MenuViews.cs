namespace Linxi.Game;

/// <summary>
/// Shows the view behind the page. Each template of "Menu/Views" is instantiated when it is first needed; a page whose view is
/// damaged has none.
/// </summary>
public sealed class MenuViews : Component
{
    readonly Dictionary<string, SceneObject?> made = [];

    public SceneObject? Current { get; private set; }

    public void Show(string view)
    {
        if (!made.TryGetValue(view, out var next)) next = made[view] = Assets.Get<Template>($"Menu/Views/{view}")?.Copy(Owner);
        if (next != Current) Current?.Active = false;
        Current = next;
        next?.Active = true;
    }
}

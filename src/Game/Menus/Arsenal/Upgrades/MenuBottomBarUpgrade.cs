namespace Linxi.Game;

/// <summary>The bar with the six parts of the weapon. A mark glides to the chosen one.</summary>
public sealed class MenuBottomBarUpgrade : Component
{
    const float GlideSeconds = 0.35f, Shakes = 0.75f;

    public List<MenuUpgradeTab> tabs = [];
    public SceneObject mark;

    /// <param name="chosen">The index of the chosen part, or -1.</param>
    public void Show(string gun, int chosen)
    {
        foreach (var (index, tab) in tabs.Index())
            tab.Show(gun, index == chosen);
        if (chosen >= 0) GlideTo(tabs[chosen].Owner.LocalPosition.X);
        mark.Active = chosen >= 0;
    }

    void GlideTo(float x)
    {
        var place = mark.LocalPosition with { X = x };
        if (!mark.Active) mark.LocalPosition = place;
        if (mark.LocalPosition == place) return;
        var glide = TweenPosition.Begin(mark, GlideSeconds, place);
        glide.method = UITweener.Method.DampOut;
        glide.dampShakTimes = Shakes;
    }
}

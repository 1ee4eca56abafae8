namespace Linxi.Host;

/// <summary>Sets the alpha of every panel on and below its object, switched-off ones too.</summary>
public sealed class TweenUIPanels : FloatTween
{
    List<Panel> found = [];

    public List<Panel> panels => found.Count > 0 ? found : found = Owner.GetAllBelow<Panel>();

    public override float Value
    {
        get => panels.Count > 0 ? panels[0].Alpha : 0;
        set
        {
            foreach (var panel in panels)
                panel.Alpha = value;
        }
    }

    public static TweenUIPanels Begin(SceneObject go, float duration, float alpha) => Begin<TweenUIPanels>(go, duration, alpha);
}

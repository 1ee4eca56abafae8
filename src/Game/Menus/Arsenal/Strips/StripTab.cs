namespace Linxi.Game;

/// <summary>A tab of a strip. With the index -1, it is the strip's background, which can be dragged, too.</summary>
public sealed class StripTab : Component, IWidgetListener
{
    const float DimAlpha = 0.65f;

    public TabStrip? strip;
    public SceneObject? chosenObj;
    public Label? label;

    internal int index = -1;

    TabStrip Strip => strip ??= Owner.GetAbove<TabStrip>()!;

    public void SetChosen(bool isChosen)
    {
        chosenObj?.Active = isChosen;
        label?.Alpha = isChosen ? 1 : DimAlpha;
    }

    public void OnPress(bool isDown)
    {
        if (!isDown) Strip.Release();
    }

    public void OnDrag(Vector2 delta) => Strip.Drag(delta.X);

    public void OnScroll(float notches) => Strip.Turn(notches > 0 ? -1 : 1);

    public void OnClick()
    {
        if (index >= 0) Strip.Click(index);
    }

    // The strip follows the arrow keys.
    public void OnSelect(bool isSelected)
    {
        if (isSelected && Focus.IsVisible && Strip.fromLeft == 0) Strip.Choose(index);
    }
}

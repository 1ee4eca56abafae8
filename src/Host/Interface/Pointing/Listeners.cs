/*
 * Passes input on an element to the listeners among its object's components. Presses, drags and
 * the wheel also go to the list around it, so a list can be pulled by its rows; clicks and
 * selection stay with the object.
 */
namespace Linxi.Host;

/// <summary>Who hears what is done to an element: the components of its object, and the list that it lies in.</summary>
readonly record struct Listeners(SceneObject? Target, DraggablePanel? List)
{
    /// <summary>
    /// An unusable control hears nothing, but its list can still be dragged by it. A slider or a
    /// list keeps its drags from a list further up.
    /// </summary>
    public static Listeners Of(Element? element) => new(
        element is Control { Usable: false } ? null : element?.Owner,
        element is Slider or DraggablePanel ? null : element?.Owner.GetAbove<DraggablePanel>());

    public void Press(bool isDown) => Tell(static (listener, isDown) => listener.OnPress(isDown), isDown, listToo: true);

    public void Drag(Vector2 delta) => Tell(static (listener, delta) => listener.OnDrag(delta), delta, listToo: true);

    public void Scroll(float notches) => Tell(static (listener, notches) => listener.OnScroll(notches), notches, listToo: true);

    public void Click() => Tell(static (listener, _) => listener.OnClick(), 0);

    public void DoubleClick() => Tell(static (listener, _) => listener.OnDoubleClick(), 0);

    public void Select(bool isSelected) => Tell(static (listener, isSelected) => listener.OnSelect(isSelected), isSelected);

    void Tell<T>(Action<IWidgetListener, T> message, T argument, bool listToo = false)
    {
        // The count is read again on each pass, since a listener may change the components. A null
        // target makes the comparison false.
        for (int i = 0; i < Target?.Components.Count; i++)
            Tell(Target.Components[i], message, argument);
        if (listToo) Tell(List, message, argument);
    }

    static void Tell<T>(Component? component, Action<IWidgetListener, T> message, T argument)
    {
        if (component.Alive() is not IWidgetListener listener) return;
        // An error is logged here, so the remaining listeners still get the message.
        try
        {
            message(listener, argument);
        }
        catch (Exception error)
        {
            Log.Error(component, error);
        }
    }
}

namespace Linxi.Host;

/// <summary>Receivers of an element's input: the components of its object, and the list that contains it.</summary>
readonly record struct Listeners(SceneObject? Target, DraggablePanel? List)
{
    public static Listeners Of(Element? element) => new(
        element is Control { Usable: false } ? null : element?.Owner,
        element is Slider or DraggablePanel ? null : element?.Owner.GetAbove<DraggablePanel>());

    public void Press(bool isDown) => Send(static (listener, isDown) => listener.OnPress(isDown), isDown, toList: true);

    public void Drag(Vector2 delta) => Send(static (listener, delta) => listener.OnDrag(delta), delta, toList: true);

    public void Scroll(float notches) => Send(static (listener, notches) => listener.OnScroll(notches), notches, toList: true);

    public void Click() => Send(static (listener, _) => listener.OnClick(), 0);

    public void DoubleClick() => Send(static (listener, _) => listener.OnDoubleClick(), 0);

    public void Select(bool isSelected) => Send(static (listener, isSelected) => listener.OnSelect(isSelected), isSelected);

    void Send<T>(Action<IWidgetListener, T> message, T value, bool toList = false)
    {
        for (int i = 0; i < Target?.Components.Count; i++)
            Send(Target.Components[i], message, value);
        if (toList) Send(List, message, value);
    }

    static void Send<T>(Component? component, Action<IWidgetListener, T> message, T value)
    {
        if (component.Alive() is not IWidgetListener listener) return;
        try
        {
            message(listener, value);
        }
        catch (Exception error)
        {
            Log.Error(component, error);
        }
    }
}

namespace Linxi.Host;

/// <summary>Input events, for components on the object of an element that takes input.</summary>
public interface IWidgetListener
{
    /// <summary>Called when the element is pressed and released. A release always follows, wherever the pointer is.</summary>
    void OnPress(bool isDown) { }

    /// <summary>Called with the movement of a drag since the last step, in units.</summary>
    void OnDrag(Vector2 delta) { }

    void OnClick() { }

    /// <summary>Called after the second click of a double click.</summary>
    void OnDoubleClick() { }

    /// <summary>Called with the notches of the mouse wheel, positive away from the player.</summary>
    void OnScroll(float notches) { }

    /// <summary>Called when the element has gained or lost the keyboard focus.</summary>
    void OnSelect(bool isSelected) { }
}

namespace Linxi.Host;

/// <summary>Input events, for components on the object of an element that takes input.</summary>
public interface IWidgetListener
{
    /// <summary>A release always follows, wherever the pointer is.</summary>
    void OnPress(bool isDown) { }

    /// <summary>The movement since the last step, in units.</summary>
    void OnDrag(Vector2 delta) { }

    void OnClick() { }

    /// <summary>Follows the second click.</summary>
    void OnDoubleClick() { }

    /// <summary>Notches of the wheel, positive away from the player.</summary>
    void OnScroll(float notches) { }

    /// <summary>Gained or lost the keyboard focus.</summary>
    void OnSelect(bool isSelected) { }
}

namespace Linxi.Host;

/// <summary>For components beside an element that takes input. Each implements what it needs.</summary>
public interface IWidgetListener
{
    /// <summary>Who took the press always gets the release.</summary>
    void OnPress(bool isDown) { }

    /// <summary>The movement since the last step, in units.</summary>
    void OnDrag(Vector2 delta) { }

    void OnClick() { }

    /// <summary>Follows the second click.</summary>
    void OnDoubleClick() { }

    /// <summary>Notches of the wheel, positive away from the player.</summary>
    void OnScroll(float notches) { }

    /// <summary>The keyboard's focus came or went.</summary>
    void OnSelect(bool isSelected) { }
}

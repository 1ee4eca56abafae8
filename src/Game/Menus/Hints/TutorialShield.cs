namespace Linxi.Game;

/// <summary>Keeps input from the menu below the hints. A press on it ends a hint that is only to be read.</summary>
public sealed class TutorialShield : Component, IWidgetListener
{
    public void OnPress(bool isDown) => (Tutorial.INSTANCE?.shown as TutorialPress)?.OnPress(isDown);
}

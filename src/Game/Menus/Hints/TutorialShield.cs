namespace Linxi.Game;

/// <summary>Keeps all input from the menu below the hints. What is only to be read takes a press here, too.</summary>
public sealed class TutorialShield : Component, IWidgetListener
{
    public void OnPress(bool isDown) => (Tutorial.INSTANCE?.shown as TutorialPress)?.OnPress(isDown);
}

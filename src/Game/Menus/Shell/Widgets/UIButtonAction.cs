namespace Linxi.Game;

/// <summary>Passes a number to its action on an input of its button, so that one method serves several buttons.</summary>
public sealed class UIButtonAction : Component, IWidgetListener
{
    public enum Trigger { OnClick, OnPress, OnRelease, OnDoubleClick }

    public Trigger trigger;
    public int message;

    public Action<int>? action { get; set; }

    public void OnClick() => Invoke(Trigger.OnClick);

    public void OnPress(bool isDown) => Invoke(isDown ? Trigger.OnPress : Trigger.OnRelease);

    public void OnDoubleClick() => Invoke(Trigger.OnDoubleClick);

    void Invoke(Trigger what)
    {
        if (On && what == trigger) action?.Invoke(message);
    }
}

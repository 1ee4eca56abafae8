namespace Linxi.Game;

/// <summary>Shows a part of a level behind the menu. A photo stands in for it until its textures are uploaded.</summary>
public sealed class MenuStreet : Component
{
    const float FadeSeconds = 1;

    public SceneObject photo, street;

    protected override void Step()
    {
        if (Graphics.IsWarmingUp) return;
        On = false;
        street.Active = true;
        TweenUIPanel.Begin(photo.GetBelow<Panel>()!.Owner, FadeSeconds, 0).onFinished = _ => photo.Active = false;
    }
}

namespace Linxi.Game;

/// <summary>Shows a weapon in the skin that an upgrade has unlocked.</summary>
public sealed class MessageBoxTextureUnlocked : BoxPanel
{
    const int Skin = 2;

    public GunView view;

    public override void Show(string detail) => view.Show(detail, Skin);
}

namespace Linxi.Game;

/// <summary>Lets other cameras show the mission for a while. Meanwhile the player has no weapon, HUD or controls.</summary>
public sealed class CameraTakeover
{
    static CameraTakeover? current;

    readonly Component holder;
    readonly GameWeapon? weapon = GameWeapon.Current;
    Camera[] own = [], replaced = [];

    /// <param name="cameras">
    /// The cameras to show at once. Without any, the hero's own stay on until <see cref="Show"/> is called.
    /// </param>
    public CameraTakeover(Component holder, params Camera[] cameras)
    {
        this.holder = holder;
        current = this;
        if (cameras.Length > 0) Show(cameras);
        weapon?.On = false;
        GameMenu.INSTANCE?.SetControllerVisible(false);
        GameMenu.INSTANCE?.status.Alpha = 0;
        GameCameraController.INSTANCE?.canMove.Hold(holder);
    }

    /// <summary>Whether the hero has lost the view, or is about to. His script waits meanwhile.</summary>
    public static bool IsRunning => current is { holder.IsDestroyed: false };

    /// <param name="cameras">The cameras to switch on. The air effects and the focus follow the first.</param>
    public void Show(params Camera[] cameras)
    {
        own = cameras;
        replaced = [.. ScreenEffect.INSTANCE?.includeCams ?? []];
        Switch(replaced, own);
    }

    public void GiveBack()
    {
        if (current == this) current = null;
        Switch(own, replaced);
        weapon.Alive()?.On = true;
        GameCameraController.INSTANCE?.canMove.Release(holder);
        GameMenu.INSTANCE?.status.Alpha = 1;
        if (GameMenu.IsUndecided) GameMenu.INSTANCE?.SetControllerVisible(true);
    }

    static void Switch(Camera[] from, Camera[] to)
    {
        ScreenEffect.INSTANCE?.ExcludeCamera(from);
        foreach (var camera in from)
            camera.Alive()?.On = false;
        foreach (var camera in to)
            camera.Alive()?.On = true;
        ScreenEffect.INSTANCE?.IncludeCamera(to);
    }
}

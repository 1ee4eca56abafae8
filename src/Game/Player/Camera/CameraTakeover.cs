namespace Linxi.Game;

/// <summary>Lets other cameras show the mission for a while. Meanwhile the player has no weapon, HUD or controls.</summary>
public sealed class CameraTakeover
{
    readonly Component holder;
    readonly Camera[] own, replaced;
    readonly GameWeapon? weapon = GameWeapon.Current;

    /// <param name="cameras">The first is the one that the air and the focus follow.</param>
    public CameraTakeover(Component holder, params Camera[] cameras)
    {
        this.holder = holder;
        own = cameras;
        replaced = [.. ScreenEffect.INSTANCE?.includeCams ?? []];
        Switch(replaced, own);
        weapon?.On = false;
        GameMenu.INSTANCE?.SetControllerVisible(false);
        GameMenu.INSTANCE?.status.Alpha = 0;
        GameCameraController.INSTANCE?.canMove.Hold(holder);
    }

    public void GiveBack()
    {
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

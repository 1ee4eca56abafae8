/*
 * Show starts a loader whose callbacks carry the work on: the loaded bundle is instantiated, then
 * InstantiateEnd hangs the model on the mount and drops it in. The status covers the wait and
 * offers a retry on failure. Step sways the mount all the while.
 */
namespace Linxi.Game;

/// <summary>Shows a weapon in a pop-up: it drops in and turns to and fro.</summary>
public sealed class GunView : Component
{
    const float DropFrom = 3, DropSeconds = 0.5f, TurnDegrees = 35, TurnSpeed = 0.8f;

    public SceneObject mount;
    public ListStatus status;

    MenuWeaponLoader? loader;

    public void Show(string weapon, int skin)
    {
        loader.Alive()?.DestroyWeapon();
        status.Wait();
        loader = MenuWeaponLoader.GetLoader(weapon);
        // Set before loading, because the loader reads it when it builds the model; GetLoader has
        // filled in the player's own choice.
        loader.textureLevel = skin;
        loader.loadEndDelegate = loaded => loaded.StartInstantiate();
        loader.instantiateEndDelegate = InstantiateEnd;
        loader.loadFailedDelegate = _ => status.Tell("list_failed", () => Show(weapon, skin));
        loader.Load();
    }

    protected override void Step() => mount.LocalEuler = new(0, TurnDegrees * MathF.Sin((float)Time.Real * TurnSpeed), 0);

    protected override void Disabled()
    {
        // The loader also destroys the model, even though that now hangs on the mount.
        loader.Alive()?.DestroyWeapon();
        loader = null;
    }

    void InstantiateEnd(MenuWeaponLoader loaded)
    {
        status.Owner.Active = false;
        var weapon = loaded.weaponInstance!;
        weapon.SetParent(mount, keepWorldPose: false);
        weapon.Active = true;
        mount.LocalPosition = new(0, DropFrom, 0);
        var drop = TweenPosition.Begin(mount, DropSeconds, Vector3.Zero);
        (drop.method, drop.dampShakTimes) = (UITweener.Method.DampOut, 0.5f);
    }
}

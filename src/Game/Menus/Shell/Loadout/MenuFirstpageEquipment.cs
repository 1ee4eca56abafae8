/*
 * Loads a weapon's model through a MenuWeaponLoader and hangs it below its own object, moved by
 * targetOffset. It holds one loader at a time, which Hide destroys before another weapon is shown
 * and when the component goes.
 */
namespace Linxi.Game;

/// <summary>Shows a weapon at a fixed offset, so that several can be compared.</summary>
public sealed class MenuFirstpageEquipment : Component
{
    public Vector3 targetOffset;

    MenuWeaponLoader? weaponLoader;

    /// <summary>Shows a weapon. An empty name clears it.</summary>
    public void ShowWeapon(string name, int skin)
    {
        // Comes before the check, so a weapon that isn't cached leaves the place empty instead of
        // showing the former one.
        Hide();
        if (name == "" || !AssetBundleLoader.IsCached(name)) return;
        weaponLoader = MenuWeaponLoader.GetLoader(name);
        weaponLoader.textureLevel = skin;
        // Loading and instantiating are two steps: the end of the first starts the second, whose
        // end calls InstantiateEnd.
        weaponLoader.loadEndDelegate = static loader => loader.StartInstantiate();
        weaponLoader.instantiateEndDelegate = InstantiateEnd;
        weaponLoader.Load();
    }

    public void Hide()
    {
        weaponLoader.Alive()?.DestroyWeapon();
        weaponLoader = null;
    }

    protected override void Destroyed() => Hide();

    void InstantiateEnd(MenuWeaponLoader loader)
    {
        var model = loader.weaponInstance!;
        model.SetParent(Owner, keepWorldPose: false);
        model.LocalPosition += targetOffset;
        model.Active = true;
        MenuGunLight.SetGunLight(model, loader.textureLevel);
    }
}

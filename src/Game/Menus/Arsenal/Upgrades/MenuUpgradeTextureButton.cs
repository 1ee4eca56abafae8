namespace Linxi.Game;

/// <summary>The button of one of the three skins. A locked one can be tried on, and tells how to unlock it.</summary>
public sealed class MenuUpgradeTextureButton : Component
{
    public int textureLevel = 1;

    public Image picture;
    public SceneObject lockObj, checkedObj;

    public void Show(string gun, int shown)
    {
        picture.Texture = Assets.Get<Texture>(ProfileGunConfigs.AssetPath(gun, $"ui{textureLevel}"));
        lockObj.Active = !ProfileGunData.GetGunData(gun).HasSkin(textureLevel);
        checkedObj.Active = textureLevel == shown;
    }

    public void Click() => Owner.GetAbove<MenuUpgrade>()!.TextureClick(textureLevel);
}

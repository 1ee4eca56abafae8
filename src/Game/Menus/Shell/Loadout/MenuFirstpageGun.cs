namespace Linxi.Game;

public sealed class MenuFirstpageGun : MenuFirstpageSlot
{
    public Image gunTexture;
    public SceneObject backlight;

    /// <summary>The strongest weapon that the player owns and hasn't equipped.</summary>
    public static string? Spare => ProfileGunData.gunDatas
        .Where(gun => gun.Value.isOwned && gun.Key != Profile.Gun1Name && gun.Key != Profile.Gun2Name)
        .Select(gun => gun.Key).MaxBy(static gun => ProfileGunData.GetScore(gun));

    protected override string Route => $"gun:{Spare ?? "Pistol"}";

    protected override bool Fill(string name)
    {
        // A weapon that would have to be downloaded stays equipped. Only its slot looks empty.
        bool isHere = name != "" && AssetBundleLoader.IsCached(name);
        titleLabel.Text = name.ToUpperInvariant();
        gunTexture.Texture = isHere ? MenuWeaponLoader.Picture(name) : null;
        backlight.Active = isHere;
        return isHere;
    }
}

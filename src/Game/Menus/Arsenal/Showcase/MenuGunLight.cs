namespace Linxi.Game;

/// <summary>What the best skin of a weapon has besides its texture: a flare, arcs between its parts, embers.</summary>
public static class MenuGunLight
{
    public static void SetGunLight(SceneObject model, int textureLevel)
    {
        bool isOn = textureLevel == ProfileGunData.BestSkin;
        if (model.Find("LightPosition") is { } place)
        {
            if (isOn && place.Children.Count == 0)
            {
                var flare = Assets.Get<Template>("Menu/SkinFlare")!.Copy(place);
                place.Add(new CoverDetect { hideObj = flare });
            }
            place.Active = isOn;
        }
        MenuTurntable.Current?.Owner.GetBelow<LightningBoltMe>()?.Join(isOn ? model.Find("LightPoint") : null);
        GameWeaponLoader.SetGunLight(model, textureLevel);
    }
}

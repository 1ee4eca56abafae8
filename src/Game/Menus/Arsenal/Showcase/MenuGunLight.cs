namespace Linxi.Game;

/// <summary>Adds the effects of a weapon's best skin: a flare, arcs between its parts and embers.</summary>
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

using System.Collections;

namespace Linxi.Game;

/// <summary>States of the menu's stage: a part, an upgrade, the skins and an item.</summary>
sealed class StageGallery : StateGallery
{
    const string Weapon = "AK47";

    /// <summary>The time after which a burning edge is half way across the weapon when the picture is taken.</summary>
    const float BurnDelay = 0.4f;

    public override Dictionary<string, Action> States { get; } = new()
    {
        ["stage-part"] = () => Show(stage => stage.SelectPart((int)GunAccessType.Clip)),
        ["stage-star"] = () => Show(stage =>
        {
            stage.SelectPart((int)GunAccessType.Muzzle);
            stage.LandStar();
        }),
        ["stage-burn"] = () => Show(stage => stage.ShowSkin(ProfileGunData.BestSkin), delay: BurnDelay),
        ["stage-skin"] = () => Show(_ => { }, skin: ProfileGunData.BestSkin),
        ["stage-skins"] = () => Show(ShowAllSkins),
        ["stage-item"] = () => Show(stage => stage.ShowItem("grenade")),
    };

    /// <summary>Changes the stage once the weapon has arrived on it.</summary>
    static void Show(Action<MenuTurntable> change, float delay = 0, int skin = 1)
    {
        (Profile.Gun1Name, Profile.Gun2Name) = (Weapon, "");
        ProfileGunData.GetGunData(Weapon).textureLevel = skin;
        Menu.INSTANCE!.Go("loadout");
        var stage = MenuTurntable.Current!;
        stage.Show("");
        stage.Show(Weapon);
        stage.StartCoroutine(Later());

        IEnumerator Later()
        {
            yield return Wait.Until(() => !stage.IsLoading && !stage.IsSliding);
            yield return Wait.Seconds(delay);
            change(stage);
        }
    }

    static void ShowAllSkins(MenuTurntable stage)
    {
        stage.Show("");
        var rack = new SceneObject("rack", stage.mount.Parent);
        rack.LocalScale = new(0.7f);
        rack.Add(new Rack());
        for (int skin = 1; skin <= ProfileGunData.BestSkin; skin++)
            rack.Add(new MenuFirstpageEquipment { targetOffset = new(0, 1.9f - skin, 0) }).ShowWeapon(Weapon, skin);
    }

    /// <summary>Clears itself away with the view that it stands in.</summary>
    sealed class Rack : Component
    {
        protected override void Disabled() => Owner.Destroy();
    }
}

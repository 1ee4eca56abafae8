namespace Linxi.Game;

/// <summary>States of the menu's stage: a part, an upgrade, the skins and an item.</summary>
sealed class StageGallery : StateGallery
{
    const string Weapon = "AK47";

    public override Dictionary<string, Action> States { get; } = new()
    {
        ["stage-part"] = () => Show(stage => stage.SelectPart((int)GunAccessType.Clip)),
        ["stage-star"] = () => Show(stage =>
        {
            stage.SelectPart((int)GunAccessType.Muzzle);
            stage.LandStar();
        }),
        ["stage-burn"] = () => Show(stage => stage.ShowSkin(ProfileGunData.BestSkin)),
        ["stage-skin"] = () =>
        {
            ProfileGunData.GetGunData(Weapon).textureLevel = ProfileGunData.BestSkin;
            Show(_ => { });
        },
        ["stage-skins"] = () => Show(ShowAllSkins),
        ["stage-item"] = () => Show(stage => stage.ShowItem("grenade")),
    };

    static void Show(Action<MenuTurntable> change)
    {
        (Profile.Gun1Name, Profile.Gun2Name) = (Weapon, "");
        Menu.INSTANCE!.Go("loadout");
        OnceSettled(MenuTurntable.Current!, change);
    }

    static void ShowAllSkins(MenuTurntable stage)
    {
        stage.Show("");
        var rack = new SceneObject("rack", stage.mount.Parent);
        for (int skin = 1; skin <= ProfileGunData.BestSkin; skin++)
            rack.Add(new MenuFirstpageEquipment { targetOffset = new(0, 1.9f - skin, 0) }).ShowWeapon(Weapon, skin);
        OnceSettled(stage, _ => rack.Destroy());
    }

    static void OnceSettled(MenuTurntable stage, Action<MenuTurntable> then)
    {
        stage.Settled += Then;

        void Then()
        {
            stage.Settled -= Then;
            then(stage);
        }
    }
}

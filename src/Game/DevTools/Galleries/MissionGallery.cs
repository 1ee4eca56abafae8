/*
 * Selects one kind of mission on a map, equips the given guns and sets the recommended weapon
 * score, so that the panel has a known match or mismatch to show. Show writes all of this before
 * it opens the map. ShowBoss needs only the area and a route.
 */
namespace Linxi.Game;

/// <summary>The information panel beside the map for each kind of mission, and for weapons of every quality.</summary>
sealed class MissionGallery : StateGallery
{
    const string Pistol = "M629", Rifle = "AK47", SniperRifle = "M21";

    public override Dictionary<string, Action> States { get; } = new()
    {
        ["mission-weak"] = () => Show(2, CMissionName.MainLine, Pistol, Rifle),
        ["mission-mixed"] = () => Show(0, CMissionName.MainLine, Rifle, Pistol, need: 320),
        ["mission-unarmed"] = () => Show(0, CMissionName.MainLine, SniperRifle),
        ["mission-money"] = () => Show(0, CMissionName.MoneyEasy, Rifle),
        ["mission-boss"] = () => Show(0, CMissionName.Boss, Pistol),
        ["mission-sniper"] = () => Show(0, CMissionName.Sniper, SniperRifle),
        ["mission-sniper-unarmed"] = () => Show(0, CMissionName.Sniper, Rifle, Pistol),
        ["mission-challenge"] = () => Show(0, CMissionName.WeaponLearn, Pistol),
        ["mission-expedition"] = () => Show(10, CMissionName.MainLine, "Swift"),
        ["mission-expedition-unarmed"] = () => Show(11, CMissionName.MainLine, Pistol),
        ["boss-appears-last"] = () => ShowBoss(5, "boss-appears"),
        ["boss-defeated-last"] = () => ShowBoss(6, "boss-defeated"),
    };

    static void Show(int map, CMissionName kind, string gun1, string gun2 = "", float need = 400)
    {
        SampleCatalogue.Fill();
        (Profile.Gun1Name, Profile.Gun2Name) = (gun1, gun2);
        // A map numbered MAP_NUMBER or above is no area of its own, so area 1 is used for it.
        ProfileStgData.currentBlock = map < Constants.MAP_NUMBER ? map : 1;
        ProfileStgData.GetStgData(0).mainMissionIndex = ProfileStgData.GetStgData(map).mainMissionIndex = 11;
        var progress = ProfileStgData.GetStgData(map);
        progress.ResetSelectedIndex();
        // Set after the reset, so that the reset cannot replace the chosen kind.
        progress.selectedMissionType = (int)kind;
        // Covers the missions of this kind on all maps, not just the shown one, so each map in the
        // catalogue must have an entry for the kind.
        foreach (var mission in StgDataMapResource.INSTANCE.dataMap.SelectMany(listed => listed.Get(kind)!.datas))
            mission.SetRecommandWeaponScore(need);
        Menu.INSTANCE!.Go($"missions:{map}");
    }

    static void ShowBoss(int area, string route)
    {
        ProfileStgData.currentBlock = area;
        Menu.INSTANCE!.Go(route);
    }
}

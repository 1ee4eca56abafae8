/*
 * Opens the mission page of one map at a chosen point of progress. Show refills the sample
 * catalogue, sets the area and the mission counts, resets the selection and navigates last.
 */
namespace Linxi.Game;

/// <summary>The pages of the mission screen, with points in every state.</summary>
sealed class MapGallery : StateGallery
{
    const string FarBundle = "somewhere";

    public override Dictionary<string, Action> States { get; } = new()
    {
        ["map0-early"] = () => Show(0, area: 0, cleared: 5),
        ["map0-new"] = () => Show(0, area: 0, cleared: 8),
        ["map0-reset"] = () => Show(0, area: 1, cleared: 11, moneyMissions: 60),
        ["map0-download"] = () => Show(0, area: 0, cleared: 11, missing: FarBundle),
        ["map0"] = () => Show(0, area: 0, cleared: 11),
        ["map1-locked"] = () => Show(1, area: 0, cleared: 0),
        ["map1"] = () => Show(1, area: 1, cleared: 11),
        ["map2"] = () => Show(2, area: 2, cleared: 3),
        ["map3"] = () => Show(3, area: 3, cleared: 11),
        ["map4"] = () => Show(4, area: 4, cleared: 11),
        ["map5"] = () => Show(5, area: 5, cleared: 11),
        ["map6"] = () => Show(6, area: 6, cleared: 0),
        ["map10-locked"] = () => Show(10, area: 0, cleared: 0),
        ["map10"] = () => Show(10, area: 1, cleared: 2),
        ["map11"] = () => Show(11, area: 1, cleared: 0),
    };

    static void Show(int map, int area, int cleared, int moneyMissions = 0, string missing = "")
    {
        SampleCatalogue.Fill();
        // Written on every call, so that a bundle required by one state does not linger in the
        // next.
        StgDataMapResource.INSTANCE.dataMap[0].mainLine.requiredBundleName = missing;
        ProfileStgData.currentBlock = area;
        // Map 0 gets 11 first, and cleared then overrides it if map 0 is the one shown. Show(0,
        // cleared: 5) ends with 5, while Show(2, cleared: 3) leaves map 0 at 11 and map 2 at 3.
        ProfileStgData.GetStgData(0).mainMissionIndex = 11;
        var progress = ProfileStgData.GetStgData(map);
        progress.mainMissionIndex = cleared;
        progress.moneyEasyMissionIndex = moneyMissions;
        progress.ResetSelectedIndex();
        Menu.INSTANCE!.Go($"missions:{map}");
    }
}

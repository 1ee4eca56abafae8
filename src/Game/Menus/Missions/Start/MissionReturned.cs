namespace Linxi.Game;

/// <summary>Gives energy and waiting time back when the last mission could not be loaded, and offers another try.</summary>
public static class MissionReturned
{
    public static void Run()
    {
        bool isLoaded = GameStgLoader.failure == null;
        GameStgLoader.failure = null;
        MissionFare.Settle(isLoaded);
        if (!isLoaded && GameStgLoader.activity != null) Profile.SetActRefresh(GameStgLoader.mapIndex, true);
        if (!isLoaded) MessageBox.Show(MessageBox.TAG_LOAD_FAILED, onOk: GameStgLoader.isCapMission == 1 ? null : Retry);
    }

    /// <summary>Starts the same mission, which is still selected on the map, after whatever else the game has to tell.</summary>
    static void Retry() =>
        Menu.INSTANCE?.AfterBoxes(() => Menu.INSTANCE.Top?.Owner.GetBelow<MenuMissionInfo>()?.StartClick());
}

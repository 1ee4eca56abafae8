namespace Linxi.Game;

/// <summary>
/// Keeps the activities up to date while the player looks at the maps. New ones appear without a wait.
/// </summary>
public sealed class MissionActWatch : Component
{
    protected override void Created() => MissionActDatas.Loaded += ShowNew;

    protected override void Step()
    {
        if (MissionUnlock.IsOpen(0, CMissionName.ACTIVITY)) MissionActDatas.Load();
    }

    protected override void Destroyed() => MissionActDatas.Loaded -= ShowNew;

    void ShowNew()
    {
        if (Owner.Active) Menu.INSTANCE?.RefreshAll();
    }
}

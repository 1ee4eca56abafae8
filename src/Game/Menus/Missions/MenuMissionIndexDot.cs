/*
 * Draws one map's dot with its marks for a new download and an open activity, and turns the screen
 * to that map when clicked.
 */
namespace Linxi.Game;

public sealed class MenuMissionIndexDot : Component
{
    public Color openColor, otherColor;

    public Sprite dot;
    public SceneObject newObj;

    /// <summary>Shown while an activity is open on the map.</summary>
    public SceneObject actObj;

    int map;

    MenuMission Screen => field ??= Owner.GetAbove<MenuMission>()!;

    public void Show(int index, bool isOpen)
    {
        map = index;
        dot.Color = isOpen ? openColor : otherColor;
        newObj.Active = NewDownloads.IsNew(index);
        actObj.Active = MissionUnlock.Exists(index, CMissionName.ACTIVITY) && MissionUnlock.IsOpen(index, CMissionName.ACTIVITY);
    }

    public void Click()
    {
        AudioManager.INSTANCE.Play("UI/tab");
        // The sign tells the direction: from map 2 to map 5 it is 1, back it is -1.
        Screen.Open(map, from: Math.Sign(map - ProfileStgData.SelectedMap));
    }
}

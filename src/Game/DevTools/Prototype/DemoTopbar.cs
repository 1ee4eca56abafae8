/*
 * Pages report themselves through Open or OpenMain, and BackClick uses the stored state to hide
 * the open page and show the one before it. The state is static, and other pages compare it with
 * their own to ignore late clicks.
 */
namespace Linxi.Game;

/// <summary>The prototype's top bar, which knows the open page and the way back from it.</summary>
public sealed class DemoTopbar : Component
{
    public const int MAIN = -1, FIRSTPAGE = 0, ARSENAL = 1, ARSENAL_WEAPON = 2, ARSENAL_UPGRADE = 3, ARSENAL_MISSION = 4;

    public SceneObject backBtn, settingBtn;

    public static int state { get; private set; } = MAIN;

    public void Open(int page)
    {
        state = page;
        backBtn.Active = true;
    }

    public void OpenMain()
    {
        state = MAIN;
        backBtn.Active = false;
        settingBtn.Active = true;
    }

    public void BackClick()
    {
        var menu = DemoMenu.INSTANCE!;
        switch (state)
        {
            case FIRSTPAGE:
                menu.firstpage.Hide();
                menu.main.Show();
                break;
            case ARSENAL:
                menu.arsenal.Hide();
                menu.firstpage.Show();
                break;
            case ARSENAL_WEAPON:
                // Hide reverses both groups, then ShowPre brings the list back in.
                menu.arsenal.Hide();
                menu.arsenal.ShowPre();
                break;
            case ARSENAL_UPGRADE:
                menu.upgrade.Hide();
                menu.firstpage.Show();
                break;
            case ARSENAL_MISSION:
                menu.mission.Hide();
                menu.firstpage.Show();
                break;
        }
    }

    /// <summary>
    /// A static value outlasts the scene. Without this, a second visit could start in an old state,
    /// and StartClick would do nothing.
    /// </summary>
    protected override void Created() => state = MAIN;
}

// STAND-IN
namespace Linxi.Game;
public sealed class GameMenu : Component
{
    public static GameMenu? INSTANCE { get; set; }
    public SceneObject effectPanelTrans; public GameMenuController gameController; public GameMenuInformation gameInfomation;
    public GameMenuTalkController talkController; public GameUIColorFlash colorFlash; public GameMenuEnd endMenu;
    public static void CreateGameMenu() { } public void SetVisible(bool v) { } public void SetControllerVisible(bool v) { }
}
public sealed class GameMenuController : Component { public bool canControlItem; }
public sealed class GameMenuInformation : Component { public void SetStageHead(StgDataHead h) { } }
public sealed class GameMenuTalkController : Component { public void SetConversation(List<string> l, Action? end = null) { } }
public sealed class GameUIColorFlash : Component { public void Flash(Color a, Color b, float s) { } }
public static class GameMenuAddCoinEffect { public static void Show(int count, bool isAdd) { } }
public static class GameMenuAddBulletEffect { public static void Show(int count, bool isAdd) { } }
public static class GameMenuContinuousKillEffect { public static int cashReward; }

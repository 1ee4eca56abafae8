using System.Collections;

namespace Linxi.Game;

/// <summary>
/// The root of the menu: a stack of one page and the pop-ups above it. It knows no screen by name. Whoever wants one asks for a
/// route, which the screen declares with a <see cref="MenuScreenAttribute"/>.
/// </summary>
public sealed class Menu : Component
{
    const int ToastSeconds = 4;

    public UICamera uiCamera;
    public SceneObject pages, popups;
    public MenuTopbar mTopbar;
    public MenuViews mViews;
    public MenuOverlay mOverlay;
    public GoldBoomEffect goldEffect;

    readonly List<MenuAbs> open = [];

    /// <summary>The pages that led here, ending with the open one.</summary>
    readonly List<MenuPage> trail = [];
    readonly Dictionary<Type, MenuAbs> made = [];
    readonly Queue<string> announced = new();
    readonly ControlGate touch = new();

    public static Menu? INSTANCE { get => field.Alive(); private set; }

    /// <summary>Whether the menu takes input, which it doesn't while it fades or loads.</summary>
    public static bool isTouchable => INSTANCE is { touch.IsOpen: true };

    /// <summary>
    /// An animation that the player watches while the menu is locked. As long as there is one, no loading veil appears.
    /// </summary>
    public Component? watched { get => field.Alive(); set; }

    public MenuAbs? Top => open.LastOrDefault();
    public int currentMenuTag => Top?.TAG ?? 0;

    /// <summary>Keeps the menu from opening or turning anything by itself, for pictures of one screen.</summary>
    public bool isQuiet { get; set; }

    /// <summary>Takes all input from the menu until the owner unlocks it or is destroyed.</summary>
    public static void Lock(Component owner)
    {
        if (INSTANCE is not { } menu) return;
        menu.touch.Hold(owner);
        menu.uiCamera.TakesInput = false;
    }

    public static void Unlock(Component owner)
    {
        if (INSTANCE is not { } menu) return;
        menu.touch.Release(owner);
        menu.uiCamera.TakesInput = menu.touch.IsOpen;
    }

    /// <summary>Opens the screen that answers this route, such as "gun:AK47".</summary>
    public void Go(string route)
    {
        if (MenuScreens.Find(route) is not { } type)
        {
            Log.Warning($"No screen answers \"{route}\"");
            return;
        }
        // The new screen's layout takes the focus as soon as it is made.
        Top?.Cover();
        if ((made.GetValueOrDefault(type) ?? Make(type)) is not { } screen) return;
        if (screen is MenuPage page)
        {
            if (trail.IndexOf(page) is >= 0 and var earlier) trail.RemoveRange(earlier, trail.Count - earlier);
            trail.Add(page);
            foreach (var other in open.Where(other => other != screen))
                other.Hide();
            open.Clear();
            mViews.Show(screen.Declaration.View);
            mTopbar.SetPage(hasBack: screen.Declaration.Parent != "");
        }
        else open.Remove(screen);
        open.Add(screen);
        screen.Show(route.Split(':', 2).ElementAtOrDefault(1) ?? "");
    }

    /// <summary>Opens the page from which the player came to this one, or else its parent.</summary>
    public void GoBack()
    {
        var left = trail[^1];
        Go(trail is [.., var before, _] ? before.Declaration.Routes[0] : left.Declaration.Parent);

        // It stays open when the other is damaged.
        if (Top != left) trail.Remove(left);
    }

    /// <summary>Opens a pop-up that the player hasn't asked for, once nothing else covers the page.</summary>
    public void Announce(string route)
    {
        if (!isQuiet && !announced.Contains(route)) announced.Enqueue(route);
    }

    /// <summary>Continues once the player has answered all boxes.</summary>
    public void AfterBoxes(Action then)
    {
        StartCoroutine(Later());

        IEnumerator Later()
        {
            yield return Wait.Until(() => !Boxes.TakeKeys);
            then();
        }
    }

    public void Close(MenuAbs screen)
    {
        bool wasTop = Top == screen;
        if (!open.Remove(screen)) return;
        screen.Hide();
        if (wasTop) Top?.Uncover();
    }

    /// <summary>Handles Escape and the back button of the top bar.</summary>
    public void BackClick()
    {
        // A box that was open before the menu has the keys, too.
        if (Boxes.TakeKeys) BoxView.INSTANCE?.BackClick();
        else if (isTouchable) Top?.BackClick();
    }

    /// <summary>Refreshes the top bar and all open screens.</summary>
    public void RefreshAll()
    {
        mTopbar.Refresh();
        foreach (var screen in open)
            screen.Refresh();
    }

    /// <summary>Shows what a bought package has changed, and offers to download its weapons.</summary>
    /// <param name="guns">Names of weapons, separated by commas.</param>
    public static void WeaponPackageBuyed(string guns)
    {
        INSTANCE?.RefreshAll();
        if (!MessageBoxDownloadAssets.IsNeedDownload(guns)) return;
        MessageBox.Show(MessageBox.TAG_DOWNLOAD_ASSETS, message: guns, onOk: () => INSTANCE?.RefreshAll());
    }

    /// <summary>Updates every text to a new language, also on closed screens.</summary>
    public void ResetLanguage()
    {
        foreach (var text in uiCamera.Owner.GetAllBelow<LocalizedText>())
            text.ResetLanguage();
        RefreshAll();
    }

    protected override void Created() => INSTANCE = this;

    protected override void Started()
    {
        if (!Profile.isLoaded) Profile.LoadAll();
        bool wasInMission = (MissionReturn.isFromGame || GameStgLoader.failure != null) && GameStgLoader.isCapMission != 1;
        if (LoadingScreen.BeforeMenu is { } cover)
        {
            Lock(cover);
            watched = cover;
        }
        MenuStart.Run();
        mTopbar.Refresh();

        MissionReturn.isFromGame = false;
        Go(wasInMission ? "missions" : "main");
        AudioManager.INSTANCE.PlayBG("Bg/menu");
    }

    protected override void Step()
    {
        // A component that locked the menu may have been destroyed.
        uiCamera.TakesInput = touch.IsOpen;
        bool isFree = touch.IsOpen && !Boxes.TakeKeys && !Constants.isTutorial && Top is MenuPage;
        if (isFree && announced.Count > 0) Go(announced.Dequeue());
    }

    /// <summary>Makes a screen, or tells the player that its layout is damaged. Without a first page the game ends.</summary>
    MenuAbs? Make(Type type)
    {
        string path = $"Menu/{type.Name}";
        if (Assets.Get<Template>(path) is not { } layout)
        {
            if (Top == null) Engine.Fail(StartFailure.Damaged(path + ".xml"));
            else Toast.Show(WordResources.GetWord("files_damaged"), ToastSeconds);
            return null;
        }
        var parent = type.IsSubclassOf(typeof(MenuPage)) ? pages : popups;
        return made[type] = (MenuAbs)layout.Copy(parent).Components.First(type.IsInstanceOfType);
    }
}

namespace Linxi.Game;

/// <summary>
/// The root of the menu: a stack of one page and the pop-ups above it. It knows no screen by name. Whoever wants one asks
/// for a way, and a <see cref="MenuScreenAttribute"/> answers.
/// </summary>
public sealed class Menu : Component
{
    public UICamera uiCamera;
    public SceneObject pages, popups;
    public MenuTopbar mTopbar;
    public MenuViews mViews;

    readonly List<MenuAbs> open = [];
    readonly Dictionary<Type, MenuAbs> made = [];
    readonly Queue<string> announced = new();
    readonly ControlGate touch = new();

    public static Menu? INSTANCE { get => field.Alive(); private set; }

    /// <summary>Nothing is fading or loading.</summary>
    public static bool isTouchable => INSTANCE is { touch.IsOpen: true };

    public MenuAbs? Top => open.LastOrDefault();
    public int currentMenuTag => Top?.TAG ?? 0;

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

    /// <summary>Opens the screen that answers this way, such as "gun:AK47".</summary>
    public void Go(string way)
    {
        if (MenuScreens.Find(way) is not { } type)
        {
            Log.Warning($"No screen answers \"{way}\"");
            return;
        }
        // Its layout takes the focus as soon as it is made.
        Top?.Cover();
        var screen = made.TryGetValue(type, out var known) ? known : made[type] = Make(type);
        if (screen is MenuPage)
        {
            foreach (var other in open.Where(other => other != screen))
                other.Hide();
            open.Clear();
            mViews.Show(screen.Declaration.View);
            mTopbar.SetPage(hasBack: screen.Declaration.Parent != "");
        }
        else open.Remove(screen);
        open.Add(screen);
        screen.Show(way.Split(':', 2).ElementAtOrDefault(1) ?? "");
    }

    /// <summary>Opens a pop-up that the player hasn't asked for, once nothing else covers the page.</summary>
    public void Announce(string way) => announced.Enqueue(way);

    public void Close(MenuAbs screen)
    {
        bool wasTop = Top == screen;
        if (!open.Remove(screen)) return;
        screen.Hide();
        if (wasTop) Top?.Uncover();
    }

    /// <summary>Escape, and the back button of the top bar.</summary>
    public void BackClick()
    {
        // A box that was open before the menu is above it all the same.
        if (Boxes.Open is [var box, ..]) box.Leave();
        else if (isTouchable) Top?.BackClick();
    }

    /// <summary>Brings everything up to date that shows money, goods or words.</summary>
    public void RefreshAll()
    {
        mTopbar.Refresh();
        foreach (var screen in open)
            screen.Refresh();
    }

    /// <summary>Puts a new language into every text, also on screens that are closed.</summary>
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
        Constants.isTutorial = false;
        foreach (var start in MenuScreens.Starts)
            start.Run();
        mTopbar.Refresh();

        bool wasInMission = MissionReturn.isFromGame && GameStgLoader.isCapMission != 1 || GameStgLoader.failure != null;
        MissionReturn.isFromGame = false;
        Go(wasInMission ? "missions" : "main");
        AudioManager.INSTANCE.PlayBG("Bg/menu");
    }

    protected override void Step()
    {
        // A holder may have been destroyed.
        uiCamera.TakesInput = touch.IsOpen;
        if (announced.Count > 0 && touch.IsOpen && !Boxes.TakeKeys && Top is MenuPage) Go(announced.Dequeue());
    }

    MenuAbs Make(Type type)
    {
        var parent = type.IsSubclassOf(typeof(MenuPage)) ? pages : popups;
        var screen = Assets.Get<Template>($"Menu/{type.Name}")!.Copy(parent);
        return (MenuAbs)screen.Components.First(type.IsInstanceOfType);
    }
}

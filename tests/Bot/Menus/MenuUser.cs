namespace Linxi.Bot;

/// <summary>Finds the way through the menus of one game, by mouse and keys alone.</summary>
sealed class MenuUser(HeadlessRun run)
{
    // The pause after each click or key, in which a player would look at the screen.
    const float Seconds = 1.2f;
    const int MostTabs = 20;

    /// <summary>The buttons of the classes, in the order of <see cref="GunType"/>.</summary>
    static readonly string[] classes = ["pistols", "rifles", "shotguns", "snipers", "specials"];

    /// <summary>Finds an active object of the open screen or box by its name.</summary>
    public static SceneObject? On(string name) => (Boxes.TakeKeys
        ? Scene.Find(name)
        : Menu.INSTANCE?.Top?.Owner.FindAll(name).Find(found => found.ActiveInScene)).Alive();

    /// <summary>Opens a screen by the buttons of the pages.</summary>
    public void Open(string route)
    {
        var screen = MenuScreens.Find(route);
        run.Until(IsThere);

        bool IsThere()
        {
            var top = Menu.INSTANCE!.Top!;
            if (!Boxes.TakeKeys && top.GetType() == screen) return true;
            var buttons = top is MenuPage ? Scene.All<RouteButton>() : top.Owner.GetAllBelow<RouteButton>();
            var button = buttons.Find(button => button.Owner.ActiveInScene && MenuScreens.Find(button.route) == screen);
            if (!Boxes.TakeKeys && button != null) Click(button.Owner);
            else if (!Boxes.TakeKeys && top is MenuMain) Click("play");
            else Press(Key.Escape);
            return false;
        }
    }

    /// <summary>Leaves boxes and pop-ups, also those that come one after the other.</summary>
    public void LeavePopups() => run.Until(() =>
    {
        if (!Menu.isTouchable) return false;
        if (!Boxes.TakeKeys && Menu.INSTANCE!.Top is MenuPage) return true;
        Press(Key.Escape);
        return false;
    });

    public void Click(string name) =>
        Click(On(name) ?? throw new InvalidOperationException($"Nothing called \"{name}\" is on the screen"));

    public void Click(SceneObject widget)
    {
        run.Click(widget);
        run.Play(Seconds);
    }

    /// <returns>False if there is no such button now.</returns>
    public bool TryClick(string name)
    {
        if (On(name) is not { } button) return false;
        Click(button);
        return true;
    }

    public void Press(Key key)
    {
        run.Tap(key);
        run.Play(Seconds);
    }

    public void Type(string text)
    {
        run.Send(InputEvent.Typed(text));
        Press(Key.Enter);
    }

    /// <summary>Turns to a map, and selects a mission by its pin.</summary>
    public void OpenMission(int map, CMissionName kind)
    {
        Open("missions");
        bool isDownload = map >= Constants.DLC_OFFSET;
        if (ProfileStgData.isDlc != isDownload) Click(isDownload ? "downloads" : "story");
        for (int i = 0; i < MostTabs && ProfileStgData.SelectedMap != map; i++)
            Press(ProfileStgData.SelectedMap < map ? Key.PageDown : Key.PageUp);
        var page = ((MenuMission)Menu.INSTANCE!.Top!).Current;
        run.Until(() =>
        {
            // A box, such as that of a finished upgrade, has taken the last click.
            if (Boxes.TakeKeys) Press(Key.Escape);
            Click(page.Owner.Find($"point{kind}")!.Find("pin")!);
            return page.Selected?.missionName == kind;
        });
    }

    /// <summary>Starts the selected mission, whatever opens meanwhile, and waits until the menu is gone.</summary>
    public void StartMission() => run.Until(() =>
    {
        if (Menu.INSTANCE is not { } menu) return true;
        if (!Menu.isTouchable) return false;
        // The first activity asks for a name.
        if (Boxes.TakeKeys && (Boxes.Open.Exists(box => box.Input != null) || !TryClick("okButton"))) Press(Key.Escape);
        else if (menu.Top is not MenuMission) Press(Key.Escape);
        else if (On("startButton")?.Get<Button>() is { Usable: true }) Click("startButton");
        return false;
    });

    /// <summary>Shows a weapon in the arsenal.</summary>
    public void OpenWeapon(string gun)
    {
        Open("arsenal");
        Click(classes[(int)ProfileGunConfigs.GetGunType(gun)]);
        Choose(gun);
    }

    /// <summary>Shows an item in the arsenal.</summary>
    public void OpenItem(string item)
    {
        Open("item");
        Choose(WordResources.GetWord(ProfileItemConfigs.GetItemData(item)!.desc));
    }

    public void BuyWeapon(string gun, bool withGems = false)
    {
        OpenWeapon(gun);
        Click(withGems ? "sideButton" : "mainButton");
        Click("okButton");
        Click("slot1");
        if (Profile.Gun1Name != gun) throw new InvalidOperationException($"The {gun} is neither bought nor equipped");
    }

    /// <summary>Presses Enter, which does what each hint asks for. The last one starts a mission.</summary>
    public void FollowHints() => run.Until(() =>
    {
        run.Tap(Key.Enter);
        run.Play(Seconds / 2);
        return !Trial.IsInMenu;
    }, within: 90);

    /// <summary>Chooses a tab of the open page's strip by its title.</summary>
    void Choose(string title)
    {
        var strip = Menu.INSTANCE!.Top!.Owner.GetBelow<TabStrip>()!;
        int wanted = strip.list.Owner.GetAllBelow<StripTab>().FindAll(tab => tab.Owner.Active)
            .FindIndex(tab => title.Equals(tab.Owner.Find("label")?.Get<Label>()!.Text, StringComparison.OrdinalIgnoreCase));
        if (wanted < 0) throw new InvalidOperationException($"\"{title}\" isn't in the strip");
        for (int i = 0; i < MostTabs && strip.Chosen != wanted; i++) Press(strip.Chosen < wanted ? Key.Right : Key.Left);
    }
}

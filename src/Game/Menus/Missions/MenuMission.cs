namespace Linxi.Game;

/// <summary>
/// The screen on which the player chooses a mission: the maps of the story and the downloadable ones, page by page.
/// </summary>
[MenuScreen(12, "missions", Parent = "loadout")]
public sealed class MenuMission : MenuPage
{
    /// <summary>The pages whose drawings are kept in memory, relative to the open one.</summary>
    static readonly int[] near = [0, 1, -1];

    public SceneObject pageTemplate, previous, next;
    public Tabs modeChecker;
    public MenuMissionIndexBar indexbar;
    public MenuMissionInfo missionInfo;
    public MissionMenuLeftBar leftbar;

    readonly Dictionary<int, MenuMissionMap> maps = [];
    long turnedInStep;

    public MenuMissionMap Current { get; private set; } = null!;

    Panel Panel => field ??= Owner.Require<Panel>();

    public override void Show()
    {
        // A route such as "missions:2" leads to that map.
        if (int.TryParse(Detail, out int map) && IsPage(map)) ProfileStgData.SelectedMap = map;
        base.Show();
    }

    public override void Refresh()
    {
        Open(ProfileStgData.SelectedMap, from: 1);
        leftbar.Refresh();
        OpenWeapon(Profile.Gun1Name);
        OpenWeapon(Profile.Gun2Name);
    }

    /// <summary>Refreshes the page and the panel after a change to what the missions ask for.</summary>
    public void Reselect() => Current.ResetState();

    /// <param name="by">1 for the next page, −1 for the one before. At the ends the page only swings back.</param>
    public void Turn(int by)
    {
        int map = ProfileStgData.SelectedMap + by;
        if (!IsPage(map))
        {
            Current.TweenBack();
            return;
        }
        AudioManager.INSTANCE.Play("UI/tab");
        Open(map, by);
    }

    /// <param name="from">1 when the page comes from the right, −1 from the left.</param>
    public void Open(int map, int from)
    {
        ProfileStgData.SelectedMap = map;
        turnedInStep = Time.Steps;
        var page = Page(map);
        if (page != Current)
        {
            Current?.HideTo(-from);
            Current = page;
            page.ShowFrom(from);
        }
        page.ResetState();
        NewDownloads.SetSeen(map);
        modeChecker.Choose(ProfileStgData.isDlc ? 1 : 0);
        indexbar.SetIndex(map);
        previous.Active = IsPage(map - 1);
        next.Active = IsPage(map + 1);
    }

    public void PreviousClick() => Turn(-1);

    public void NextClick() => Turn(1);

    public void ModeClick(int mode)
    {
        ProfileStgData.isDlc = mode == 1;
        Open(ProfileStgData.SelectedMap, from: 1);
    }

    internal void MissionPointCheck(MenuMissionPoint? point) =>
        missionInfo.SetMissionInfo(Current.mapIndex, point?.missionName ?? CMissionName.MainLine, point?.shouldDownload ?? false);

    protected override void Step()
    {
        if (Menu.INSTANCE?.Top != this) return;
        if (turnedInStep != Time.Steps) KeepDrawings();
        if (missionInfo.Briefing.IsOutdated) Reselect();

        // Drawing what a map covers would take a third of the frame.
        Menu.INSTANCE.mViews.Current?.Active = Panel.Alpha < 1 || !Current.CoversWindow;
        if (!TakesKeys) return;
        if (Input.WentDown(Key.PageUp)) Turn(-1);
        if (Input.WentDown(Key.PageDown)) Turn(1);
        Focus.Current ??= Current.Selected?.pin;
    }

    /// <summary>Whether a map has a page. The last page of the story is the area that is still being explored.</summary>
    static bool IsPage(int map) =>
        map is >= 0 and <= Constants.MAP_NUMBER or >= Constants.DLC_OFFSET and < Constants.DLC_OFFSET + Constants.MAP_DLC;

    /// <summary>Opens the bundle of a downloaded weapon, whose score is unknown before.</summary>
    void OpenWeapon(string gun)
    {
        if (Bundles.IsCached(gun) || !AssetBundleLoader.IsCached(gun)) return;
        var loader = AssetBundleLoader.GetLoader(gun);
        loader.loadEnd = opened =>
        {
            opened.bundle!.Unload();
            if (!IsDestroyed) Reselect();
        };
        loader.Load();
    }

    MenuMissionMap Page(int map)
    {
        if (maps.TryGetValue(map, out var known)) return known;
        var page = pageTemplate.Copy(pageTemplate.Parent).Require<MenuMissionMap>();
        page.SetIndex(map);
        return maps[map] = page;
    }

    /// <summary>Loads the drawings near the open page, one each step, and frees those far from it.</summary>
    void KeepDrawings()
    {
        int open = Current.mapIndex, loaded = 0;
        foreach (var page in maps.Values)
        {
            bool isFar = !page.Owner.Active && Math.Abs(page.mapIndex - open) > 1;
            if (isFar && page.drawing.IsReady) page.drawing.Free();
            if (page.drawing.isLoaded) loaded++;
        }
        if (loaded == near.Length) return;
        foreach (int by in near)
        {
            if (!IsPage(open + by) || Page(open + by).drawing.isLoaded) continue;
            Page(open + by).drawing.Load(open + by);
            return;
        }
    }
}

namespace Linxi.Game;

/// <summary>Every screen, dialog and state of the menu by a name, for pictures and for checks.</summary>
public static class ScreenGallery
{
    // Made within a game, as some states follow from its tables.
    static Dictionary<string, Action> States => field ??= typeof(ScreenGallery).Assembly.GetTypes()
        .Where(type => type.IsSubclassOf(typeof(StateGallery)))
        .SelectMany(type => ((StateGallery)Activator.CreateInstance(type)!).States).ToDictionary();

    /// <summary>All routes and states. A state that is named like a route prepares what the screen shows.</summary>
    public static IEnumerable<string> Names => MenuScreens.ByRoute.Keys.Union(States.Keys);

    /// <summary>Whether there is anything to show now. Some screens need an offer or an activity, which their states bring.</summary>
    public static bool HasScreen(string name) => States.ContainsKey(name) || MenuScreens.Find(name) != null;

    /// <summary>Loads the menu and opens a screen in it.</summary>
    /// <param name="name">A route or a state, and perhaps the sample player that sees it: "shop:gold@rich".</param>
    public static void Open(string name)
    {
        string screen = name.Split('@')[0], player = name.Split('@').ElementAtOrDefault(1) ?? SampleProfile.New;
        if (!Names.Contains(screen.Split(':')[0]))
            throw new StartFailure($"There is no screen \"{screen}\": {string.Join(", ", Names)}.");
        if (!SampleProfile.Names.Contains(player))
            throw new StartFailure($"There is no player \"{player}\": {string.Join(", ", SampleProfile.Names)}.");
        SampleProfile.Take(player);
        Scenes.Require(MenuLoader.SceneName).Then(null, () => new SceneObject(nameof(ScreenGallery)).Add(new Opener(screen)));
    }

    /// <summary>Opens a screen or a state in the running menu.</summary>
    public static void Show(string name)
    {
        Menu.INSTANCE!.isQuiet = true;
        if (States.TryGetValue(name, out var open)) open();
        else Menu.INSTANCE.Go(name);
    }

    /// <summary>Closes everything and returns to the first page.</summary>
    public static void Close()
    {
        foreach (var box in Boxes.Open.ToList())
            box.Close();
        foreach (var video in Scene.All<VideoView>().ToList())
            video.CloseClick();
        HouseSlideAd.Hide();
        Tutorial.INSTANCE?.EndTutorial();
        Menu.INSTANCE!.Go("main");
    }

    /// <summary>Starts after the menu has opened its first page.</summary>
    sealed class Opener(string name) : Component
    {
        protected override void Started() => Show(name);
    }
}

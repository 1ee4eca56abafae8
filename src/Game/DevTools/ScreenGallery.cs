namespace Linxi.Game;

/// <summary>Every screen and dialog of the menu by a name, each with a prepared profile, for pictures and for checks.</summary>
public static class ScreenGallery
{
    const string Dialog = "dialog";
    const string LongName = "WWWWWWWWWWWWWWWW";
    const string Goods = "cash,12500;gold,300;silver,25;grenade,3;AK47,AK47;texture,AK47;energypackS,2";

    static readonly Dictionary<string, Action> others = new()
    {
        ["closeup"] = () =>
        {
            Menu.INSTANCE!.Go("loadout");
            ((MenuFirstpage)Menu.INSTANCE.Top!).ToggleView();
        },
        ["quit"] = AndroidExitBox.Show,
        ["name"] = () => AndroidInputNameBox.Show(LongName, WordResources.GetWord("settings_name"), "", _ => { }),
        ["toast"] = () => Toast.Show(WordResources.GetWord("settings_name_bad"), 2),
        ["progress"] = () => ProgressDialog.Show(WordResources.GetWord("settings"), ""),
    };

    public static IEnumerable<string> Names =>
        [.. MenuScreens.ByWay.Keys, .. MessageBox.Tags.Select(tag => $"{Dialog}{tag}"), .. others.Keys];

    /// <summary>Loads the menu and opens the screen there.</summary>
    /// <param name="isRich">With the longest numbers and name, instead of a new player's.</param>
    public static void Open(string name, bool isRich)
    {
        if (!Names.Contains(name.Split(':')[0]))
            throw new StartFailure($"There is no screen \"{name}\": {string.Join(", ", Names)}.");
        Profile.LoadAll();
        if (isRich) Enrich();
        Scenes.Load(MenuLoader.SceneName).Then(null, () => new SceneObject(nameof(ScreenGallery)).Add(new Opener(name)));
    }

    /// <summary>Opens it in the menu that is running.</summary>
    public static void Show(string name)
    {
        if (others.TryGetValue(name, out var open)) open();
        else if (!name.StartsWith(Dialog)) Menu.INSTANCE!.Go(name);
        else
        {
            int tag = int.Parse(name[Dialog.Length..]);
            string message = tag switch
            {
                MessageBox.TAG_REWARD or MessageBox.TAG_NEW_COMER_REWARD => Goods,
                MessageBox.TAG_OPPOVIVO_CONFIRM => "3",
                MessageBox.TAG_EQUIP_ITEM => "inject",
                _ => "AK47",
            };
            MessageBox.Show(tag, count: 24, message: message, onOk: () => { });
        }
    }

    /// <summary>Back to the first page.</summary>
    public static void Close()
    {
        foreach (var box in Boxes.Open.ToList())
            box.Close();
        Menu.INSTANCE!.Go("main");
    }

    public static void Enrich()
    {
        Profile.userName = LongName;
        Profile.Exp = 15_000;
        (Profile.Cash, Profile.Gold, Profile.Silver) = (199_999_999, 888_888, 88_888);
        (Profile.Energy, Profile.EnergyMax) = (9, 10);
        Profile.lastUpdateEnergyTime = Clock.Utc;
        Profile.Grant("AK47,AK47;grenade,99;inject,99");
        (Profile.Gun2Name, Profile.Item1Name, Profile.Item2Name) = ("AK47", "grenade", "inject");
    }

    /// <summary>Starts after the menu has opened its first page.</summary>
    sealed class Opener(string name) : Component
    {
        protected override void Started() => Show(name);
    }
}

namespace Linxi.Game;

/// <summary>The screen of "_menu" until the real menus exist: choose the weapons, click a mission.</summary>
public sealed class MissionList : Component
{
    const int Hands = 2, ItemLevel = 2;
    const string LevelGift = "grenade,1;bloodbox,1;inject,1;bullet,1";

    static readonly List<string> chosen = [];
    static MissionChoice? lastStarted;

    public MissionTile missionSample;
    public WeaponTile[] weaponTiles = [];
    public Grid missionGrid;
    public Label cashLabel, levelLabel, goalLabel;
    public InterfaceCamera uiCamera;

    public static IReadOnlyList<string> ProfileWeapons =>
        Profile.Gun2Name == "" ? [Profile.Gun1Name] : [Profile.Gun1Name, Profile.Gun2Name];

    protected override void Started()
    {
        if (!Profile.isLoaded) Profile.LoadAll();
        CollectExperience();
        Constants.isTutorial = false;
        cashLabel.Text = $"{Profile.Cash}c";
        levelLabel.Text = WordResources.Format("menu_level", CommonTools.GetLevel(Profile.Exp));
        ShowMissions();
        if (chosen.Count == 0) chosen.AddRange(ProfileWeapons);
        ShowWeapons();
        AudioManager.INSTANCE.PlayBG("Bg/menu");

        if (GameStgLoader.failure == null) return;
        GameStgLoader.failure = null;
        MessageBox.INSTANCE?.Show(MessageBox.TAG_LOAD_FAILED, lastStarted is { } failed ? () => Play(failed) : null);
    }

    public void Play(MissionChoice mission)
    {
        uiCamera.TakesInput = false;
        AudioManager.INSTANCE.Play("UI/button2");
        lastStarted = mission;
        mission.Start(chosen);
    }

    /// <summary>Takes a weapon up or puts it away. One always stays in hand, and a third replaces the second.</summary>
    public void Toggle(string weapon)
    {
        AudioManager.INSTANCE.Play("UI/button1");
        if (!chosen.Contains(weapon))
        {
            if (chosen.Count == Hands) chosen.RemoveAt(Hands - 1);
            chosen.Add(weapon);
        }
        else if (chosen.Count > 1) chosen.Remove(weapon);
        ShowWeapons();
    }

    public void QuitClick() => Constants.ExitGame();

    static void CollectExperience()
    {
        bool hadItems = CommonTools.GetLevel(Profile.Exp) >= ItemLevel;
        Profile.Exp += Constants.missionExpAdd;
        Constants.missionExpAdd = 0;
        Profile.UpdateBase();
        if (hadItems || CommonTools.GetLevel(Profile.Exp) < ItemLevel) return;
        Profile.Grant(LevelGift);
        (Profile.Item1Name, Profile.Item2Name) = ("grenade", "inject");
        Profile.UpdateEqiupment();
    }

    void ShowMissions()
    {
        foreach (var (place, mission) in MissionChoice.All.Index())
        {
            var tile = missionSample.Owner.Copy(missionGrid.Owner);
            tile.Name = $"mission{place:000}";
            tile.Require<MissionTile>().Show(mission);
            tile.Active = true;
        }
        missionGrid.Arrange();
    }

    void ShowWeapons()
    {
        foreach (var tile in weaponTiles)
            tile.Show(slot: chosen.IndexOf(tile.weapon));
    }
}

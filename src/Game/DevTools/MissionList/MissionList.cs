namespace Linxi.Game;

/// <summary>The scene "_menu" until the real menus exist: select weapons and start a mission.</summary>
public sealed class MissionList : Component
{
    const int WeaponSlots = 2, ItemUnlockLevel = 2;
    const string UnlockedItems = "grenade,1;bloodbox,1;inject,1;bullet,1";

    static readonly List<string> selected = [];
    static MissionChoice? lastMission;

    public MissionTile missionTemplate;
    public WeaponTile[] weaponTiles = [];
    public Grid missionGrid;
    public Label cashLabel, levelLabel, goalLabel;
    public UICamera uiCamera;

    public static IReadOnlyList<string> ProfileWeapons =>
        Profile.Gun2Name == "" ? [Profile.Gun1Name] : [Profile.Gun1Name, Profile.Gun2Name];

    protected override void Started()
    {
        if (!Profile.isLoaded) Profile.LoadAll();
        AddMissionExperience();
        Constants.isTutorial = false;
        cashLabel.Text = $"{Profile.Cash}c";
        levelLabel.Text = WordResources.Format("menu_level", CommonTools.GetLevel(Profile.Exp));
        ShowMissions();
        if (selected.Count == 0) selected.AddRange(ProfileWeapons);
        ShowWeapons();
        AudioManager.INSTANCE.PlayBG("Bg/menu");

        if (GameStgLoader.failure == null) return;
        GameStgLoader.failure = null;
        MessageBox.Show(MessageBox.TAG_LOAD_FAILED, lastMission is { } failed ? () => Play(failed) : null);
    }

    public void Play(MissionChoice mission)
    {
        uiCamera.TakesInput = false;
        AudioManager.INSTANCE.Play("UI/button2");
        lastMission = mission;
        mission.Start(selected);
    }

    /// <summary>Selects or deselects a weapon. At least one stays selected, and a third replaces the second.</summary>
    public void Toggle(string weapon)
    {
        AudioManager.INSTANCE.Play("UI/button1");
        if (!selected.Contains(weapon))
        {
            if (selected.Count == WeaponSlots) selected.RemoveAt(WeaponSlots - 1);
            selected.Add(weapon);
        }
        else if (selected.Count > 1) selected.Remove(weapon);
        ShowWeapons();
    }

    public void QuitClick() => ActivityMessage.SendClickRequest("EXIT", act: _ => AndroidExitBox.Show());

    static void AddMissionExperience()
    {
        bool hadItems = CommonTools.GetLevel(Profile.Exp) >= ItemUnlockLevel;
        Profile.Exp += Constants.missionExpAdd;
        Constants.missionExpAdd = 0;
        Profile.UpdateBase();
        if (hadItems || CommonTools.GetLevel(Profile.Exp) < ItemUnlockLevel) return;
        Profile.Grant(UnlockedItems);
        Profile.Item1Name = "grenade";
        Profile.Item2Name = "inject";
        Profile.UpdateEqiupment();
    }

    void ShowMissions()
    {
        foreach (var (index, mission) in MissionChoice.All.Index())
        {
            var tile = missionTemplate.Owner.Copy(missionGrid.Owner);
            tile.Name = $"mission{index:000}";
            tile.Require<MissionTile>().Show(mission);
            tile.Active = true;
        }
        missionGrid.Arrange();
    }

    void ShowWeapons()
    {
        foreach (var tile in weaponTiles)
            tile.Show(slot: selected.IndexOf(tile.weapon));
    }
}

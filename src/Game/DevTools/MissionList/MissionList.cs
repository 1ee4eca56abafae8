/*
 * Makes a tile for each mission once, when the page starts, and redraws the weapon tiles whenever
 * the equipment changes. The selection has no copy here: ProfileWeapons derives it from the two
 * gun names in the profile, and Toggle writes it back there. Clicks on the tiles return through
 * Play and Toggle, and Play hands mission and weapons to MissionChoice.Start.
 */
namespace Linxi.Game;

/// <summary>Page 12 until there are maps: select weapons and start a mission of the catalogue.</summary>
[MenuScreen(12, "missions", Parent = "loadout")]
public sealed class MissionList : MenuPage
{
    const int WeaponSlots = 2;

    /// <summary>
    /// Static, so that it outlasts this page while a mission loads. After a failed load the next
    /// page can offer the same mission again.
    /// </summary>
    static MissionChoice? lastMission;

    public MissionTile missionTemplate;
    public WeaponTile[] weaponTiles = [];
    public Grid missionGrid;
    public Label goalLabel;

    public static IReadOnlyList<string> ProfileWeapons =>
        Profile.Gun2Name == "" ? [Profile.Gun1Name] : [Profile.Gun1Name, Profile.Gun2Name];

    public override void Refresh() => ShowWeapons();

    public void Play(MissionChoice mission)
    {
        Menu.Lock(this);
        AudioManager.INSTANCE.Play("UI/button2");
        lastMission = mission;
        mission.Start(ProfileWeapons);
    }

    /// <summary>Takes a weapon along or leaves it. At least one is taken, and a third replaces the second.</summary>
    public void Toggle(string weapon)
    {
        AudioManager.INSTANCE.Play("UI/button1");
        var selected = ProfileWeapons.ToList();
        if (!selected.Contains(weapon))
        {
            // With A and B equipped, a click on C gives A and C. A click on A instead leaves B,
            // which moves up to the first slot.
            if (selected.Count == WeaponSlots) selected.RemoveAt(WeaponSlots - 1);
            selected.Add(weapon);
        }
        else if (selected.Count > 1) selected.Remove(weapon);
        (Profile.Gun1Name, Profile.Gun2Name) = (selected[0], selected.ElementAtOrDefault(1) ?? "");
        Profile.UpdateEqiupment();
        ShowWeapons();
    }

    protected override void Started()
    {
        ShowMissions();
        if (GameStgLoader.failure == null) return;
        // Cleared before the message appears, so that a failure is reported only once.
        GameStgLoader.failure = null;
        MessageBox.Show(MessageBox.TAG_LOAD_FAILED, onOk: lastMission is { } failed ? () => Play(failed) : null);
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
            tile.Show(slot: ProfileWeapons.ToList().IndexOf(tile.weapon));
    }
}

/*
 * Fills the weapon part of the mission panel: the power asked for, a row for each of the two
 * weapons, and a verdict. The briefing's obstacle decides whether the names of fitting weapons and
 * the button to the arsenal appear. Show keeps the briefing for ChangeArsenalClick and so has to
 * run first.
 */
namespace Linxi.Game;

/// <summary>Compares the power that a mission asks for with that of the equipped weapons.</summary>
public sealed class MissionWeapons : Component
{
    const string Unknown = "?????";

    public Label caption, powerNeedLabel, needLabel, verdictLabel;
    public SceneObject changeButton;
    public MissionGunRow gun1, gun2;

    MissionBriefing mission = null!;

    public void Show(MissionBriefing mission, bool shouldDownload)
    {
        this.mission = mission;
        bool isMissing = mission.Obstacle == MissionObstacle.NoWeapon;
        // An activity asks for no power, and its later tries count for more.
        caption.Word = mission.Activity == null ? "mission_need" : "41032";
        // Secrecy hides the number even for an activity. Otherwise an activity shows its bonus: a
        // ScoreFactor of 1.25 reads +25%.
        powerNeedLabel.Text = mission.IsSecret ? Unknown
            : mission.Activity is { } activity ? $"+{MathF.Round(100 * (activity.ScoreFactor - 1))}%"
            : $"{MathF.Round(mission.NeedScore)}";
        gun1.Show(mission.Gun1, mission.NeedScore, isLent: MissionRules.LendsWeapon(mission.Kind));
        gun2.Show(mission.Gun2, mission.NeedScore, isLent: false);
        string weapons = string.Join(" / ", mission.Rules.Weapons.Select(ProfileGunConfigs.GetGunString));
        needLabel.Text = isMissing ? WordResources.Format(mission.Rules.WeaponsWord, weapons) : "";
        // Tested before the next line sets Active, so the button pops only when it goes from
        // hidden to shown and not on each refresh.
        if (isMissing && !changeButton.Active) MenuPopup.Pop(changeButton);
        changeButton.Active = isMissing && MenuScreens.Find("gun") != null;
        // The first match wins. Obstacles without words of their own leave the verdict empty, so
        // the cases below them judge only a mission that nothing blocks, and a missing download
        // comes before a weak weapon.
        verdictLabel.Text = mission switch
        {
            { Obstacle: MissionObstacle.NoWeapon } => Warning("mission_unarmed"),
            { Obstacle: MissionObstacle.Offline } => Warning("mission_offline"),
            { Obstacle: MissionObstacle.DoneToday } => Warning("mission_done_today"),
            { Obstacle: MissionObstacle.Closed } => Warning($"act_closed_{mission.ActivityState}"),
            { Obstacle: not MissionObstacle.None } => "",
            _ when shouldDownload => $"[@icon_warning] {WordResources.GetWord("mission_not_downloaded")}",
            { IsTooHard: true } => Warning("mission_too_hard"),
            _ => $"{StyleSheet.Tag("good")}[@icon_check] {WordResources.GetWord("mission_strong_enough")}",
        };
    }

    /// <summary>Opens the arsenal on a weapon that may go along.</summary>
    public void ChangeArsenalClick()
    {
        AudioManager.INSTANCE.Play("UI/button2");
        // Without advice it falls back on the first weapon that the rules list.
        Menu.INSTANCE!.Go($"gun:{WeaponAdvice.For(mission) ?? mission.Rules.Weapons[0]}");
    }

    static string Warning(string word) => $"{StyleSheet.Tag("danger")}[@icon_skull] {WordResources.GetWord(word)}";
}

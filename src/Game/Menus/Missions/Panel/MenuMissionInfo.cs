/*
 * Fills the mission panel from one MissionBriefing, which SetMissionInfo makes anew on each call
 * and hands to the card, the weapon rows and the start button. One of three private methods then
 * writes the labels: for a secret mission, an activity or an ordinary one. The arrows store
 * another index for the map and have the MenuMission above select again. The start button passes
 * Rebrief to MissionStart, so the mission is judged again at the click. SetMissionInfo has to run
 * before any click, since the handlers read Briefing.
 */
namespace Linxi.Game;

/// <summary>The selected mission: what waits there, what it pays, and whether the player's weapons are strong enough.</summary>
public sealed class MenuMissionInfo : Component
{
    const string Unknown = "?????", UnknownPlace = "???";
    const int UnknownStars = 5;

    public MissionCard card;
    public Label missionIndexLabel, descLabel, rewardLabel;
    public SceneObject leftArrowObj, rightArrowObj, placeTab;
    public MissionDiffStars diffStars;
    public MissionWeapons weapons;
    public MenuMissionStartButton startButton;
    public MissionStart start;

    /// <summary>The row for an activity, in place of the stars.</summary>
    public MissionActRow activity;

    /// <summary>
    /// The first is kept so that Rebrief can repeat SetMissionInfo with the same answer; the second
    /// is worked out there and decides what Rebrief returns.
    /// </summary>
    bool shouldDownload, canBeStarted;

    /// <summary>The mission that the button would start.</summary>
    public MissionBriefing Briefing { get; private set; } = null!;

    /// <summary>Shows a mission as it would be if it were started now.</summary>
    public void SetMissionInfo(int map, CMissionName kind, bool shouldDownload)
    {
        this.shouldDownload = shouldDownload;
        Briefing = MissionBriefing.For(map, kind);
        canBeStarted = Briefing.Obstacle == MissionObstacle.None && !shouldDownload;
        card.Show(Briefing);
        weapons.Show(Briefing, shouldDownload);
        startButton.SetEnabled(canBeStarted, Briefing.Rules.EnergyCost);
        leftArrowObj.Active = Briefing.HasPrevious;
        rightArrowObj.Active = Briefing.HasNext;
        activity.Set(Briefing.Activity);
        placeTab.Active = Briefing.Activity == null;
        diffStars.Owner.Active = Briefing.Activity == null;
        // Secrecy is tested first, so that an activity which is still secret doesn't give its
        // description away.
        if (Briefing.IsSecret) ShowSecret();
        else if (Briefing.Activity is { } known) ShowActivity(known);
        else ShowMission();
    }

    public void MissionLeftClick() => Choose(Briefing.HasPrevious ? -1 : 0);

    public void MissionRightClick() => Choose(Briefing.HasNext ? 1 : 0);

    /// <summary>
    /// Passes the method and not its result, because MissionStart calls it a second time after an
    /// interlude.
    /// </summary>
    public void StartClick() => start.StartClick(Rebrief);

    MissionBriefing? Rebrief()
    {
        // A day may have ended since it was selected.
        SetMissionInfo(Briefing.Map, Briefing.Kind, shouldDownload);
        return canBeStarted ? Briefing : null;
    }

    void ShowMission()
    {
        missionIndexLabel.Text = $"{Briefing.Number}/{(Briefing.Count > 0 ? Briefing.Count : UnknownPlace)}";
        // Hardness counts from 0, so 0 lights one star and 4 lights five.
        diffStars.SetStars((int)Briefing.Config.hardness + 1);
        rewardLabel.Text = new Price(Briefing.Rules.Money, Briefing.Reward).Text;
        if (Briefing.Silver > 0) rewardLabel.Text += "  " + new Price(MoneyType.Silver, Briefing.Silver).Text;
        descLabel.Text = Briefing.Kind == CMissionName.WeaponLearn
            ? WordResources.Format("mission_challenge", Briefing.Gun1.Name)
            : WordResources.GetWord(Briefing.Config.descriptionkey);
    }

    void ShowActivity(MissionActData known)
    {
        missionIndexLabel.Text = "";
        rewardLabel.Text = $"{UnknownPlace}s";
        descLabel.Text = known.Description;
    }

    void ShowSecret()
    {
        missionIndexLabel.Text = UnknownPlace;
        diffStars.SetStars(UnknownStars);
        rewardLabel.Text = Unknown;
        // The order matters: an unexplored map gets its own words even from DLC_OFFSET upwards.
        // The last case passes the map and the one after it, such as 2 and 3 for map 2.
        descLabel.Text = Briefing switch
        {
            { Obstacle: MissionObstacle.Unexplored } => WordResources.GetWord("mission_unexplored"),
            { Map: >= Constants.DLC_OFFSET } => Unknown,
            _ => WordResources.Format("mission_locked", Briefing.Map, Briefing.Map + 1),
        };
    }

    void Choose(int by)
    {
        // An arrow without a neighbour passes 0, which leaves before the sound and the stored
        // index.
        if (by == 0) return;
        AudioManager.INSTANCE.Play("UI/button2");
        ProfileStgData.GetStgData(Briefing.Map).SetSelectedIndex(Briefing.Kind, Briefing.Index + by);
        Owner.GetAbove<MenuMission>()!.Reselect();
    }
}

/*
 * Runs the trial from the click to the start of the mission. A click locks the menu, asks the
 * server for the reward unless the last answer is at most 60 seconds old, and loads the time.
 * RefreshCapMission then unlocks the menu, checks energy, picks the day's weapon and opens a
 * message box, which gets PlayCapsMission as its callback. That locks the menu again while the
 * stage bundle loads, and StartMission takes the fare.
 */
namespace Linxi.Game;

/// <summary>
/// The trial on the main page: a mission with a weapon that is lent for it. The first trial of a day earns bottle caps, and each
/// day has another weapon. The button is hidden if the trial's stage is missing.
/// </summary>
public sealed class MenuMainTrial : Component
{
    const string StageBundle = "Trial/" + Constants.capMissionName;
    const float FreshSeconds = 60;

    int currentTrailReward;
    /// <summary>
    /// Negative infinity makes the age of the answer infinite, so the first click sends a request.
    /// </summary>
    double trailGotTime = double.NegativeInfinity;

    static string[] Weapons => [.. Constants.capMissionGuns.Where(ProfileGunConfigs.IsAvailable)];

    /// <summary>
    /// A stored index may be negative or beyond a list that has become shorter: with 4 weapons, -1
    /// gives 0 and 5 gives 1. An empty list would divide by zero, so Created hides the button then.
    /// </summary>
    static string Weapon => Weapons[Math.Max(0, Profile.capMissionIndex) % Weapons.Length];

    static bool HaveCapReward => ServerClock.Today > ServerClock.DayOf(Profile.lastCapRewardTime);

    int Reward => HaveCapReward ? currentTrailReward : 0;

    public void CapsMissionClick()
    {
        AudioManager.INSTANCE.Play("UI/button1");
        Menu.Lock(this);
        if (Time.Real - trailGotTime <= FreshSeconds) LoadTime();
        else WebTextRequest.Request(WebURLUtil.Switch("_TrialReward_"), RewardEnd, _ => Fail());
    }

    protected override void Created() => Owner.Active = AssetBundleLoader.IsCached(StageBundle) && Weapons.Length > 0;

    void RewardEnd(WebTextRequest request)
    {
        if (IsDestroyed) return;
        trailGotTime = Time.Real;
        currentTrailReward = Math.Max(0, CommonTools.ParseInt(request.text.Trim()));
        LoadTime();
    }

    void LoadTime() => TimeData.Load(RefreshCapMission, () => Fail());

    void Fail(string word = "mission_offline")
    {
        if (IsDestroyed) return;
        Menu.Unlock(this);
        Toast.Show(WordResources.GetWord(word), 1);
    }

    void RefreshCapMission()
    {
        if (IsDestroyed) return;
        Menu.Unlock(this);
        if (ServerClock.Correct(ref Profile.lastCapRewardTime, ServerClock.Utc)) Profile.UpdateBase();
        if (Profile.Energy <= 0)
        {
            MessageBox.Show(MessageBox.TAG_ENERGY_IS_NOT_ENOUGH, count: 1);
            return;
        }
        // Moves on once a day, and only while the reward is due, so reopening the box keeps the
        // weapon. With 3 weapons, index 2 wraps to 0.
        if (HaveCapReward && ServerClock.DayOf(Profile.refreshMissionIndexTime) != ServerClock.Today)
        {
            Profile.refreshMissionIndexTime = ServerClock.Utc;
            Profile.capMissionIndex = (Array.IndexOf(Weapons, Weapon) + 1) % Weapons.Length;
            Profile.UpdateBase();
        }
        if (MessageBoxDownloadAssets.IsNeedDownload(Weapon)) MessageBox.Show(MessageBox.TAG_DOWNLOAD_ASSETS, message: Weapon);
        else MessageBox.Show(MessageBox.TAG_PLAY_CAPMISSION, MoneyType.Cap, Reward, Weapon, PlayCapsMission);
    }

    void PlayCapsMission()
    {
        Menu.Lock(this);
        var loader = AssetBundleLoader.GetLoader(StageBundle);
        loader.loadFailed = _ => Fail("trial_failed");
        loader.loadEnd = loaded =>
        {
            loaded.bundle!.Unload();
            if (!IsDestroyed) StartMission();
        };
        loader.Load();
    }

    void StartMission()
    {
        Menu.Unlock(this);
        if (!MissionFare.Pay(1)) return;
        var config =
            new StgDataConfigure { configureName = "data", descriptionkey = Constants.capMissionName, baseReward = Reward };
        var mission = new MissionRequest(config)
        {
            Kind = CMissionName.WeaponLearn,
            IsCapMission = true,
            Reward = Reward,
            Gun1 = new(Weapon),
            Gun2 = new("", IsRight: false),
            Item1 = "",
            Item2 = "",
        };
        // Must follow the reads of Reward above, as it makes HaveCapReward false and Reward 0.
        Profile.lastCapRewardTime = ServerClock.Utc;
        Profile.UpdateBase();
        Menu.INSTANCE!.mOverlay.Show(mission.Start);
    }
}

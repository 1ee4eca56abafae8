using System.Collections;

namespace Linxi.Game;

/// <summary>
/// Leads from the start button to the loading screen: takes the energy, warns of a weak weapon, and fires a shot.
/// </summary>
public sealed class MissionStart : Component
{
    const float SecondsToSeeTheShot = 0.4f;
    const int ToastSeconds = 3;

    public SceneObject bulletHoleTrans;

    bool isStarted;

    /// <summary>
    /// Something to show before a mission, such as an offer. It calls back when the start is to go on, or returns false when
    /// it has nothing to show.
    /// </summary>
    public static Func<Action, bool>? Interlude { get; set; }

    /// <param name="brief">Judges the mission as it is now; null if it can't start.</param>
    public void StartClick(Func<MissionBriefing?> brief)
    {
        if (isStarted || !Menu.isTouchable || Boxes.Open.Exists(box => !box.IsEnded)) return;
        if (brief() == null) return;
        bool isResumed = false;
        if (Interlude?.Invoke(Resume) != true) Resume();

        void Resume()
        {
            if (isResumed) return;
            isResumed = true;

            // The offer may have brought a weapon or energy.
            if (brief() is { } mission) StartGameCheck(mission);
        }
    }

    void StartGameCheck(MissionBriefing mission)
    {
        if (Profile.Energy < mission.Rules.EnergyCost) RefuseForEnergy(mission);
        else if (mission.IsTooHard) ShowWeakness(mission);
        else Announce(mission);
    }

    void ShowWeakness(MissionBriefing mission) =>
        MessageBox.Show(MessageBox.TAG_SUGGESTION, message: WeaponAdvice.For(mission)!, onOk: () => Announce(mission));

    /// <summary>Tells the server of a try at an activity first, or else it would take no score.</summary>
    void Announce(MissionBriefing mission)
    {
        if (mission.Activity is not { } activity)
        {
            StartGame(mission);
            return;
        }
        if (isStarted || !Menu.isTouchable) return;
        Menu.Lock(this);
        MissionActStart.Announce(activity.ACT_ID, isOpen =>
        {
            if (IsDestroyed) return;
            Menu.Unlock(this);
            if (isOpen) StartGame(mission);
            else Toast.Show(WordResources.GetWord("act_start_failed"), ToastSeconds);
        });
    }

    void StartGame(MissionBriefing mission)
    {
        if (isStarted) return;
        if (!MissionFare.Pay(mission.Rules.EnergyCost))
        {
            RefuseForEnergy(mission);
            return;
        }
        isStarted = true;
        Menu.Lock(this);
        Record(mission);
        StartCoroutine(Leave(RequestFor(mission)));
    }

    IEnumerator Leave(MissionRequest request)
    {
        var menu = Menu.INSTANCE!;
        menu.mTopbar.Refresh();
        Shoot();
        yield return Wait.Seconds(SecondsToSeeTheShot);
        menu.mOverlay.Show(request.Start);
    }

    /// <summary>Fires a shot that leaves a hole in the selected point.</summary>
    void Shoot()
    {
        AudioManager.INSTANCE.Play("Gun/fire");
        var screen = Owner.GetAbove<MenuMission>();
        if (screen?.Current.Selected is { } point) bulletHoleTrans.Position = point.pin.Owner.Position;
        bulletHoleTrans.Active = true;
        Owner.GetAbove<CameraShakeEffect>()?.StartShake(5, 5, 0, circleTime: 0.04f, acc: 10, shakeCount: 5);
    }

    static void RefuseForEnergy(MissionBriefing mission)
    {
        AudioManager.INSTANCE.Play("Effect/error");
        MessageBox.Show(MessageBox.TAG_ENERGY_IS_NOT_ENOUGH, count: mission.Rules.EnergyCost);
    }

    static MissionRequest RequestFor(MissionBriefing mission)
    {
        var request = new MissionRequest(mission.Config)
        {
            Map = mission.Map,
            Kind = mission.Kind,
            Index = mission.Index,
            Reward = mission.Reward,
            Gun1 = Take(mission.Gun1),
            Gun2 = Take(mission.Gun2),
            DamageDivisor = mission.DamageDivisor,
            Activity = mission.Activity,
        };
        bool takesItems = mission.Activity == null
            ? mission.Kind != CMissionName.WeaponLearn
            : mission.Map >= Constants.DLC_OFFSET;
        return takesItems ? request : request with { Item1 = "", Item2 = "" };

        static MissionGun Take(GunFit gun) => new(gun.Name, gun.Divisor, gun.Fits);
    }

    static void Record(MissionBriefing mission)
    {
        if (mission.Kind != CMissionName.MainLine || mission.Map >= Constants.DLC_OFFSET) return;
        RecordUtil.recordStart(mission.Map, mission.Index);
        int next = ProfileStgData.GetStgData(mission.Map).mainMissionIndex;
        if (mission.IsTooHard) RecordUtil.recordEvent("MISSION_POWER_INSUFF", ProfileStgData.Id(mission.Map, next));
    }
}

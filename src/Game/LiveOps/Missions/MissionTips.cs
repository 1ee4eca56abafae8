namespace Linxi.Game;

/// <summary>Points to kinds of mission that are open but were never chosen: one at a time, on the first map only.</summary>
public static class MissionTips
{
    static readonly CMissionName[] order =
        [CMissionName.MoneyEasy, CMissionName.ACTIVITY, CMissionName.Boss, CMissionName.WeaponLearn, CMissionName.Sniper];

    public static bool IsDue(int map, CMissionName kind) =>
        map == 0 && ProfileStgData.currentBlock == 0 && Array.Find(order, IsNew) == kind && kind != CMissionName.MainLine;

    public static void SetSeen(CMissionName kind)
    {
        if (!order.Contains(kind) || Seen(kind)) return;
        Seen(kind) = true;
        Profile.UpdateTips();
    }

    static bool IsNew(CMissionName kind) => !Seen(kind) && MissionUnlock.Exists(0, kind) && MissionUnlock.IsOpen(0, kind);

    static ref bool Seen(CMissionName kind)
    {
        switch (kind)
        {
            case CMissionName.MoneyEasy: return ref ProfileStgData.missionMoneyEasyChecked;
            case CMissionName.ACTIVITY: return ref ProfileStgData.missionActivityChecked;
            case CMissionName.Boss: return ref ProfileStgData.missionBossChecked;
            case CMissionName.WeaponLearn: return ref ProfileStgData.missionWeaponLearnChecked;
            default: return ref ProfileStgData.missionSniperChecked;
        }
    }
}

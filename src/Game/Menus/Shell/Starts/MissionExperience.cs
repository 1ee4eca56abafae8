namespace Linxi.Game;

/// <summary>Adds the experience of the last mission when the menu starts, with the rewards of a new level.</summary>
public static class MissionExperience
{
    const int GemsPerLevel = 3, NewcomerLevel = 2;
    const string NewcomerGift = "grenade,1;bloodbox,1;inject,1;bullet,1";

    /// <summary>Adds, pays and saves in one step. The dialogs only tell of it.</summary>
    public static void Run()
    {
        int before = CommonTools.GetLevel(Profile.Exp);
        Profile.Exp = CommonTools.Add(Profile.Exp, Constants.missionExpAdd);
        Constants.missionExpAdd = 0;
        int level = CommonTools.GetLevel(Profile.Exp);
        if (level > before)
        {
            Profile.UpdateGold(GemsPerLevel);
            Profile.Energy = Profile.EnergyMax;
        }
        Profile.UpdateBase();
        if (level == before) return;
        MessageBox.Show(MessageBox.TAG_LEVEL_UP, count: level);
        if (before < NewcomerLevel) GiveNewcomerItems();
    }

    static void GiveNewcomerItems()
    {
        Profile.Grant(NewcomerGift);
        if (Constants.isTutorial)
        {
            Profile.Item1Name = "grenade";
            Profile.Item2Name = "inject";
            Profile.UpdateEqiupment();
        }
        MessageBox.Show(MessageBox.TAG_NEW_COMER_REWARD, message: NewcomerGift, onOk: ShowLoadout);
    }

    static void ShowLoadout()
    {
        if (!Constants.isTutorial) Menu.INSTANCE?.Go("loadout");
    }
}

namespace Linxi.Bot;

/// <summary>
/// Two days of somebody who is far in the story: he buys his first sniper rifle for a mission from the roofs, takes up the
/// challenge of each day, and tries the weapon that is lent to him.
/// </summary>
sealed class SideMissions(BotOptions options) : MenuRun(options)
{
    const string Rifle = "M21";
    const int ClearedStories = 9;

    protected override void Play()
    {
        SavePlayer(ClearedStories);
        Restart(after: TimeSpan.Zero);
        Menus.BuyWeapon(Rifle);
        WinAndEarn(() => Profile.Silver, CMissionName.Sniper);
        WinAndEarn(() => Profile.Cash, CMissionName.WeaponLearn);
        string lent = GameWeaponController.gun1Name;

        Restart(after: TimeSpan.FromDays(1));
        WinAndEarn(() => Profile.Cash, CMissionName.WeaponLearn);
        Demand(GameWeaponController.gun1Name != lent, $"The {lent} is lent on both days");

        Demand(PlayTrial().Score > 0, "The trial has no score");
    }

    /// <summary>Plays a mission until it is won, and checks that it pays.</summary>
    void WinAndEarn(Func<int> money, CMissionName kind)
    {
        int before;
        do
        {
            before = money();
            StartMission(kind);
        }
        while (PlayMission().Verdict != Verdict.Won);
        Demand(money() > before, $"{kind} has paid nothing");
    }
}

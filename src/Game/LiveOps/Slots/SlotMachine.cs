namespace Linxi.Game;

/// <summary>
/// The slot machine. A spin is drawn, paid, counted and granted at once, and the reels only show it: who quits meanwhile
/// loses nothing.
/// </summary>
public static class SlotMachine
{
    const string FirstSpin = "isFirstSpin", GemSpinTimes = "gemSpinTimes";

    /// <summary>Nobody has played here yet: the first spin is free.</summary>
    public static bool isFirstSpin => Preferences.Get(FirstSpin, 0) == 0;

    /// <summary>The spins that were ever paid.</summary>
    public static int gemSpinTimes => Preferences.Get(GemSpinTimes, 0);

    public static Price Price => new(MoneyType.Gold, isFirstSpin ? 0 : 60);

    /// <param name="spun">Gets what the reels have to show.</param>
    public static Deal Spin(Action<SlotSpin> spun) =>
        new(Price, () => Profile.dailyCasinoCount > 0 && SlotDatas.IsComplete, () => spun(Settle()));

    /// <param name="paid">The spins that were paid since the free one.</param>
    public static void SetPlayed(int paid)
    {
        Preferences.Set(FirstSpin, 1);
        Preferences.Set(GemSpinTimes, paid);
    }

    static SlotSpin Settle()
    {
        bool isFree = isFirstSpin;
        int number = isFree ? 0 : gemSpinTimes + 1;
        SetPlayed(number);
        Profile.CountSpin();
        var spin = SlotSpin.Draw(number, Rng.Gameplay);
        GrantedRewards.GiveHidden(spin.Reward);
        RecordUtil.recordEvent(isFree ? "FreeSpin" : "Spin");
        return spin;
    }
}

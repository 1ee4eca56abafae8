namespace Linxi.Game;

/// <summary>
/// The slot machine. A spin is drawn, paid and granted at once, and the reels only display it, so
/// quitting meanwhile loses nothing.
/// </summary>
public static class SlotMachine
{
    const string FirstSpin = "isFirstSpin", GemSpinTimes = "gemSpinTimes";

    /// <summary>Whether the player has never played. The first spin is free.</summary>
    public static bool isFirstSpin => Preferences.Get(FirstSpin, 0) == 0;

    /// <summary>The number of spins ever paid for.</summary>
    public static int gemSpinTimes => Preferences.Get(GemSpinTimes, 0);

    public static Price Price => new(MoneyType.Gold, isFirstSpin ? 0 : 60);

    /// <param name="spun">Called with the result for the reels to show.</param>
    public static Deal Spin(Action<SlotSpin> spun) =>
        new(Price, () => Profile.dailyCasinoCount > 0 && SlotDatas.IsComplete, () => spun(Settle()));

    /// <param name="paid">The number of paid spins since the free one.</param>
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

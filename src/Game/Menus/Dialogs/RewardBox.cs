namespace Linxi.Game;

/// <summary>Gives rewards such as "cash,500;grenade,2": at once into the profile, and then onto the screen of the menu.</summary>
public sealed class RewardBox : MenuStart
{
    static readonly List<string> untold = [];

    public override int Order => 20;

    public static void Give(string reward)
    {
        Profile.Grant(reward);
        Tell(reward);
    }

    /// <summary>Shows what has been granted before, such as the contents of a chest once its lid is open.</summary>
    public static void Tell(string reward)
    {
        if (!RewardItem.Parse(reward).Any(MenuMissionActRewardItem.IsKnown)) return;
        if (Menu.INSTANCE == null) untold.Add(reward);
        else MessageBox.Show(MessageBox.TAG_REWARD, message: reward, onOk: () => Collect(reward));
    }

    public override void Run()
    {
        foreach (string reward in untold)
            Tell(reward);
        untold.Clear();
    }

    /// <summary>The money flies to its counters, which only then count up.</summary>
    static void Collect(string reward)
    {
        if (Menu.INSTANCE is not { } menu) return;
        var effect = menu.goldEffect;
        foreach (var (money, amount) in MoneyIn(reward))
            if (menu.mTopbar.Counter(money) is { } counter)
                effect.ShowTrace(money, GoldBoomEffect.CountFor(money, amount), effect.Owner.Position, counter.mark.Position);
        menu.RefreshAll();
    }

    public static IEnumerable<(MoneyType Money, int Amount)> MoneyIn(string reward)
    {
        foreach (var item in RewardItem.Parse(reward))
            if (Enum.TryParse(item.Kind, ignoreCase: true, out MoneyType money)) yield return (money, item.Amount ?? 0);
    }
}

namespace Linxi.Game;

/// <summary>Shows rewards such as "cash,500;grenade,2", which are in the profile already.</summary>
public static class RewardBox
{
    /// <summary>Shows a reward right away or, without a menu, when there is one.</summary>
    public static void Tell(string reward)
    {
        if (!RewardItem.Parse(reward).Any(MenuMissionActRewardItem.IsShown)) return;
        if (Menu.INSTANCE == null) GrantedRewards.Add(reward);
        else MessageBox.Show(MessageBox.TAG_REWARD, message: reward, onOk: () => Collect(reward));
    }

    /// <summary>Shows the rewards that wait in <see cref="GrantedRewards"/>.</summary>
    public static void TellGranted()
    {
        while (GrantedRewards.Take() is { } reward)
            Tell(reward);
    }

    /// <summary>Lets the reward fly to the top bar. Money flies to its counters, which only then count up.</summary>
    static void Collect(string reward)
    {
        if (Menu.INSTANCE is not { } menu) return;
        var effect = menu.goldEffect;
        foreach (var (money, amount) in MoneyIn(reward))
            if (menu.mTopbar.Counter(money) is { } counter)
                effect.ShowTrace(money, GoldBoomEffect.CountFor(money, amount), effect.Owner.Position, counter.mark.Position);
        var goods = RewardItem.Parse(reward).Where(item => !MoneyIn($"{item}").Any());
        effect.ShowGoods([.. goods.Select(item => MenuMissionActRewardItem.IconOf(item.Kind)).OfType<string>()],
            menu.mTopbar.Bag);
        menu.RefreshAll();
    }

    public static IEnumerable<(MoneyType Money, int Amount)> MoneyIn(string reward)
    {
        foreach (var item in RewardItem.Parse(reward))
            if (Enum.TryParse(item.Kind, ignoreCase: true, out MoneyType money)) yield return (money, item.Amount ?? 0);
    }
}

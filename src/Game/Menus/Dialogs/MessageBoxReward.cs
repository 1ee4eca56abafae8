namespace Linxi.Game;

/// <summary>The goods of a reward, each kind with its sound, while its money rains down.</summary>
public sealed class MessageBoxReward : BoxPanel
{
    public RewardRow row;

    public override void Show(string detail)
    {
        row.Show(detail);
        height = row.Size.Y;
        row.Owner.LocalPosition = new(0, -height / 2, 0);
        foreach (var (money, amount) in RewardBox.MoneyIn(detail))
            Menu.INSTANCE?.goldEffect.ShowFall(money, GoldBoomEffect.RainFor(money, amount));
        foreach (string sound in RewardItem.Parse(detail).Select(SoundOf).Distinct())
            if (sound != "") AudioManager.INSTANCE.PlayIgnoreTimeScale(sound);
    }

    /// <summary>The sound of a reward, or empty for money, whose rain has a sound of its own.</summary>
    static string SoundOf(RewardItem item) =>
        Enum.TryParse<MoneyType>(item.Kind, ignoreCase: true, out _) ? ""
        : item.Kind.StartsWith("box", StringComparison.OrdinalIgnoreCase) ? "UI/boxget"
        : "UI/equip";
}

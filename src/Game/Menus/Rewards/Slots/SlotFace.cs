namespace Linxi.Game;

/// <summary>The goods or the factor on a cell of a reel.</summary>
public sealed class SlotFace : Component
{
    const float CountSeconds = 0.4f, FlashSeconds = 0.15f;
    const int Flashes = 3;

    static readonly Vector3 Enlarged = new(1.35f, 1.35f, 1);

    public Panel panel;
    public MenuMissionActRewardItem goods;
    public Label factorLabel;

    public void Show(SlotDataItem item)
    {
        factorLabel.Owner.Active = item.IsFactor;
        goods.Owner.Active = !item.IsFactor && goods.SetReward(item.name, $"{item.count}");
        string sign = item.IsFactor || item.IsItem ? "x" : "";
        factorLabel.Text = $"{sign}{item.count}";
        goods.infoLabel.Text = item.IsWeapon ? "" : $"{sign}{item.count}";
    }

    /// <summary>Pulses a factor to draw the eye to it.</summary>
    public void Flash()
    {
        var flash = UITweener.Begin<TweenScale>(Owner, FlashSeconds);
        (flash.from, flash.to, flash.style) = (Vector3.One, Enlarged, UITweener.Style.PingPong);
        (flash.isPingPongLoop, flash.PingPongTimes) = (false, Flashes);
    }

    /// <summary>Counts the goods up to their amount with the factors.</summary>
    public void Multiply(SlotDataItem item, int factor)
    {
        var count = UITweener.Begin<TweenLabelNumber>(goods.infoLabel.Owner, CountSeconds);
        (count.from, count.to, count.prefix) = (item.count, item.count * factor, item.IsItem ? "x" : "");
    }
}

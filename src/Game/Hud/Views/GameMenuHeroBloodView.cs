namespace Linxi.Game;

/// <summary>The hero's health bar, with a second bar that lags behind to show recent damage.</summary>
public sealed class GameMenuHeroBloodView : Component
{
    const float BarWidth = 550;

    public Sprite bottomSprite, bottomFillSprite, fillSprite;
    public Label hpLabel;
    public Color healthyColor, lowColor;

    float currentPercent = 1, targetPercent = 1;
    int? shownPercent;

    public void ResetPercent() => targetPercent = HeroController.INSTANCE?.hp / HeroController.maxHp ?? 1;

    protected override void Started()
    {
        ResetPercent();
        currentPercent = targetPercent;
    }

    protected override void Step()
    {
        ResetPercent();
        currentPercent = float.Lerp(currentPercent, targetPercent, Time.RealDelta);
        fillSprite.FillAmount = targetPercent;
        bottomFillSprite.FillAmount = currentPercent;
        hpLabel.Owner.LocalPosition = new Vector3(targetPercent * BarWidth, 11, -10);
        hpLabel.Color = fillSprite.Color = HeroController.INSTANCE?.hp <= HeroController.lowHp ? lowColor : healthyColor;

        int percent = (int)MathF.Round(targetPercent * 100);
        if (percent != shownPercent) hpLabel.Text = $"{percent}%";
        shownPercent = percent;
    }
}

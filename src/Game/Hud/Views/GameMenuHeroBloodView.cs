namespace Linxi.Game;

/// <summary>The hero's health bar, with a percentage that rides at its end.</summary>
public sealed class GameMenuHeroBloodView : HealthBarView
{
    const float BarWidth = 550;

    public Label hpLabel;
    public Color healthyColor, lowColor;

    int? shownPercent;

    protected override float targetPercent => HeroController.INSTANCE?.hp / HeroController.maxHp ?? 1;

    protected override void Step()
    {
        base.Step();
        hpLabel.Owner.LocalPosition = new Vector3(targetPercent * BarWidth, 11, -10);
        hpLabel.Color = fillSprite.Color = HeroController.INSTANCE?.hp <= HeroController.lowHp ? lowColor : healthyColor;

        // At least 1 % is shown for as long as the hero lives. In the tutorial he cannot die, whatever he loses.
        int least = HeroController.INSTANCE is { isDead: false } ? 1 : 0;
        int percent = Math.Max(least, (int)MathF.Round(targetPercent * 100));
        if (percent != shownPercent) hpLabel.Text = $"{percent}%";
        shownPercent = percent;
    }
}

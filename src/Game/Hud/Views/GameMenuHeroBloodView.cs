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

        int percent = (int)MathF.Round(targetPercent * 100);
        if (percent != shownPercent) hpLabel.Text = $"{percent}%";
        shownPercent = percent;
    }
}

namespace Linxi.Game;

/// <summary>The name, level, area and money by which a player recognises a profile.</summary>
public sealed class ProfileSummary : Component
{
    public Label nameLabel, levelLabel, areaLabel, cashLabel, goldLabel;

    public void Show(string name, int exp, int area, int cash, int gold)
    {
        nameLabel.Text = name;
        levelLabel.Text = WordResources.Format("menu_level", CommonTools.GetLevel(exp));
        areaLabel.Text = WordResources.GetWord($"map_{Math.Clamp(area, 0, Constants.MAP_NUMBER - 1)}");
        cashLabel.Text = new Price(MoneyType.Cash, cash).Text;
        goldLabel.Text = new Price(MoneyType.Gold, gold).Text;
    }
}

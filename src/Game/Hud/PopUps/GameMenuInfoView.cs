namespace Linxi.Game;

/// <summary>Pop-up for a sentence with an icon and a name.</summary>
public sealed class GameMenuInfoView : HudPopUp
{
    const float HeightPerLine = 30, HeightBase = 28, WidthBase = 28, Gap = 5;

    public Sprite iconSprite;
    public Label titleLabel, contentLabel;

    public static GameMenuInfoView? Create() => Open<GameMenuInfoView>("UI/GameInfoView", new(-90, -150));

    /// <summary>Fills the pop-up, and returns its height.</summary>
    public float ShowSentence(string icon, string name, string content)
    {
        iconSprite.Image = icon;
        titleLabel.Text = name + ":";
        contentLabel.Text = content;
        var place = titleLabel.Owner.LocalPosition;
        contentLabel.Owner.LocalPosition = place + Vector3.UnitX * (titleLabel.PrintedSize.X * WidthBase + Gap);
        return (contentLabel.Lines - 1) * HeightPerLine + HeightBase;
    }
}

namespace Linxi.Game;

/// <summary>One row of a board. The first three have a medal.</summary>
public sealed class MenuMissionActLeaderBoarderItem : Component
{
    const int Medals = 3;
    static readonly string[] medals = [.. Enumerable.Range(1, Medals).Select(place => $"rank_{place}")];

    public Color plateColor, otherPlateColor, medalPlateColor;

    public Sprite plate, medalSprite;
    public Label placeLabel, nameLabel, scoreLabel;

    /// <param name="index">The place, counted from 0.</param>
    public void Set(int index, string place, string name, string score)
    {
        bool hasMedal = index < Medals;
        medalSprite.Owner.Active = hasMedal;
        if (hasMedal) medalSprite.Image = medals[index];
        plate.Color = hasMedal ? medalPlateColor : index % 2 == 0 ? plateColor : otherPlateColor;
        placeLabel.Text = place;
        nameLabel.Text = name;
        scoreLabel.Text = score;
    }
}

namespace Linxi.Game;

/// <summary>Pop-up for points won or, in red, lost.</summary>
public sealed class GameMenuGetScoreEffect : HudPopUp
{
    /// <summary>Where it would lie under the medal of a streak.</summary>
    static readonly Rect underMedal = new(new(21, 51), new(179, 233));

    /// <summary>Where it would touch one that shows already. They rise, so the next may start close below, but not above.</summary>
    static readonly Rect around = new(new(-59, -39), new(59, 79));

    public Label label;

    public static bool Show(int score) => ShowAt(new(200, 175), score);

    public static bool Show(Vector3 worldPoint, int score) => ShowAt(Over(worldPoint) + new Vector2(50), score);

    static bool ShowAt(Vector2 position, int score)
    {
        var earlier = (GameMenu.INSTANCE?.effect2PanelTrans.GetAllBelow<GameMenuGetScoreEffect>() ?? [])
            .Select(shown => around.Placed(Vector2.One, shown.Owner.LocalPosition.AsVector2()));
        var popUp = Open<GameMenuGetScoreEffect>("UI/GameGetScoreEffect", position, MedalSound, null, [.. earlier, underMedal]);
        popUp?.label.Text = score < 0 ? $"[ff0000]{score}" : $"{score}";
        return popUp != null;
    }
}

namespace Linxi.Game;

/// <summary>Pop-up for points won or, in red, lost.</summary>
public sealed class GameMenuGetScoreEffect : HudPopUp
{
    public Label label;

    public static bool Show(int score) => ShowAt(new(200, 175), score);

    public static bool Show(Vector3 worldPoint, int score) => ShowAt(Over(worldPoint) + new Vector2(50), score);

    static bool ShowAt(Vector2 position, int score)
    {
        var popUp = Open<GameMenuGetScoreEffect>("UI/GameGetScoreEffect", position, MedalSound);
        popUp?.label.Text = score < 0 ? $"[ff0000]{score}" : $"{score}";
        return popUp != null;
    }
}

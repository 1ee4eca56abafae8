namespace Linxi.Game;

/// <summary>Pop-up for any short text.</summary>
public sealed class GameMenuTextEffect : HudPopUp
{
    public Label label;

    public static bool Show(string text) => ShowAt(new(50, 50), text, MedalSound);

    public static bool Show(Vector3 worldPoint, string text) => ShowAt(Over(worldPoint), text);

    static bool ShowAt(Vector2 position, string text, string? sound = null)
    {
        var popUp = Open<GameMenuTextEffect>("UI/GameTextEffect", position, sound);
        popUp?.label.Text = text;
        return popUp != null;
    }
}

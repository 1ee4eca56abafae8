namespace Linxi.Game;

/// <summary>Pop-up for a lethal headshot.</summary>
public sealed class GameMenuHeadshotEffect : HudPopUp
{
    public static bool Show() => ShowAt(new(0, 30));

    public static bool Show(Vector3 worldPoint) => ShowAt(Over(worldPoint));

    static bool ShowAt(Vector2 position) =>
        Open<GameMenuHeadshotEffect>("UI/GameHeadshotEffect", position, "Gun/headshot") != null;
}

namespace Linxi.Game;

/// <summary>Pop-up for a lethal headshot.</summary>
public sealed class GameMenuHeadshotEffect : HudPopUp
{
    public static bool Show() => Open<GameMenuHeadshotEffect>("UI/GameHeadshotEffect", new(0, 30), "Gun/headshot") != null;
}

namespace Linxi.Game;

/// <summary>The stamp for a killing headshot.</summary>
public sealed class GameMenuHeadshotEffect : HudPopUp
{
    public static bool Show() => Open<GameMenuHeadshotEffect>("UI/GameHeadshotEffect", new(0, 30), "Gun/headshot") != null;
}

namespace Linxi.Game;

/// <summary>The medal for the kill of a special enemy.</summary>
public sealed class GameMenuKillSpecialEffect : HudPopUp
{
    /// <summary>The badge, and its glow above it.</summary>
    public Sprite spriteNormal, spriteAdd;

    public static bool Show(string name) => ShowAt(new(-150, 175), name, MedalSound);

    public static bool Show(Vector3 worldPoint, string name) => ShowAt(Over(worldPoint), name);

    static bool ShowAt(Vector2 position, string name, string? sound = null)
    {
        var medal = Open<GameMenuKillSpecialEffect>("UI/GameKillSpecialEffect", position, sound);
        medal?.spriteNormal.Image = medal.spriteAdd.Image = "icon_s_" + name;
        return medal != null;
    }
}

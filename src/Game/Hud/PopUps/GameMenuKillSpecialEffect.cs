namespace Linxi.Game;

/// <summary>The medal for the kill of a special enemy.</summary>
public sealed class GameMenuKillSpecialEffect : HudPopUp
{
    /// <summary>The badge, and its glow above it.</summary>
    public Sprite spriteNormal, spriteAdd;

    public static bool Show(string name)
    {
        var medal = Open<GameMenuKillSpecialEffect>("UI/GameKillSpecialEffect", new(-150, 175), MedalSound);
        medal?.spriteNormal.Image = medal.spriteAdd.Image = "icon_s_" + name;
        return medal != null;
    }
}

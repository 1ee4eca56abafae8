namespace Linxi.Game;

/// <summary>The medal for a streak of three, five or ten kills, which earns as many coins at the end.</summary>
public sealed class GameMenuContinuousKillEffect : HudPopUp
{
    const float CoinDelay = 0.3f;

    /// <summary>The coins that the medals of this mission have earned.</summary>
    public static int cashReward;

    public int killCount = 3;

    bool isCoinShown;

    static GameMenuContinuousKillEffect? Latest { get => field.Alive(); set; }

    public static bool Show(int count)
    {
        if (count <= 3) Profile.trebleKillCount++;
        else if (count <= 5) Profile.quintupleKillCount++;
        else Profile.mercilessKillCount++;
        cashReward += count;

        // The next medal takes the place of the last one, rather than covering it.
        Latest?.Owner.Destroy();
        Latest = ShowAt(new(150, 175), count, MedalSound);
        return Latest != null;
    }

    /// <summary>
    /// Shows the medal over a point of the level, and counts it for an activity's score instead of the player's medals.
    /// </summary>
    public static bool Show(Vector3 worldPoint, int count)
    {
        StgZombieBornDealer.actScore += count;
        return ShowAt(Over(worldPoint), count) != null;
    }

    protected override void Step()
    {
        base.Step();
        if (isCoinShown || timer < CoinDelay) return;
        isCoinShown = true;
        GameUIGoldBoomEffect.Show(Owner.Parent, killCount, Owner.LocalPosition);
    }

    static GameMenuContinuousKillEffect? ShowAt(Vector2 position, int count, string? sound = null)
    {
        var medal = Open<GameMenuContinuousKillEffect>($"UI/GameContinuousKill{count}", position, sound);
        medal?.killCount = count;
        return medal;
    }
}

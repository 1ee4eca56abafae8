namespace Linxi.Game;

/// <summary>The medal for a streak of three, five or ten kills, which earns as many coins at the end.</summary>
public sealed class GameMenuContinuousKillEffect : HudPopUp
{
    const float coinDelay = 0.3f;
    static readonly Vector3 MedalPosition = new(150, 175, 0);

    public static int cashReward;

    public int killCount = 3;

    bool isCoinShown;

    public static bool Show(int count)
    {
        if (count <= 3) Profile.trebleKillCount++;
        else if (count <= 5) Profile.quintupleKillCount++;
        else Profile.mercilessKillCount++;
        cashReward += count;

        var medal = Open<GameMenuContinuousKillEffect>($"UI/GameContinuousKill{count}", MedalPosition.AsVector2(), MedalSound);
        medal?.killCount = count;
        return medal != null;
    }

    protected override void Step()
    {
        base.Step();
        if (isCoinShown || timer < coinDelay) return;
        isCoinShown = true;
        GameUIGoldBoomEffect.Show(Owner.Parent!, killCount, MedalPosition);
    }
}

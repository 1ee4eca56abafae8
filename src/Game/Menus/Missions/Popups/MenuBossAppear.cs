/*
 * Shows the poster of the boss in the player's current area, with a sound as it opens and the
 * boss's power in an extra label.
 */
namespace Linxi.Game;

/// <summary>Announces the boss of the player's area.</summary>
[MenuScreen(1012, "boss-appears")]
public sealed class MenuBossAppear : BossPoster
{
    public Label contentLabel4;

    protected override int Area => ProfileStgData.currentBlock;

    protected override string Event => "found";

    public override void Show()
    {
        AudioManager.INSTANCE.Play("Zombie/die_mf");
        base.Show();
    }

    public override void Refresh()
    {
        base.Refresh();
        contentLabel4.Text = $"{Power}";
    }
}

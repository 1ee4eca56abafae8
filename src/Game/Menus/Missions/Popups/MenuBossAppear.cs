namespace Linxi.Game;

/// <summary>The boss of the player's area has shown up.</summary>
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

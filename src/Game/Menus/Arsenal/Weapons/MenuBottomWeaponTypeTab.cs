namespace Linxi.Game;

/// <summary>The tab of one class of weapons.</summary>
public sealed class MenuBottomWeaponTypeTab : Component
{
    public Label ownLabel;

    public void ResetOwn(string[] guns)
    {
        Owner.Require<Button>().Usable = guns.Length > 0;
        ownLabel.Text = $"{guns.Count(gun => ProfileGunData.GetGunData(gun).isOwned)}/{guns.Length}";
    }
}

/*
 * Reads the rifles' names afresh whenever it is enabled and writes them to the label, one per
 * line.
 */
namespace Linxi.Game;

/// <summary>Lists the assault rifles.</summary>
public sealed class CapGuns : Component
{
    public Label list;

    public string[] weaponNames { get; private set; } = [];

    protected override void Enabled()
    {
        weaponNames = ProfileGunConfigs.GetGunArray((int)GunType.Rifle);
        list.Text = string.Join('\n', weaponNames);
    }
}

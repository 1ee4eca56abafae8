namespace Linxi.Game;

/// <summary>
/// Where the pin of each kind of mission stands, measured from the middle of the map's left edge. The template of a map sets them
/// to fit its drawing.
/// </summary>
public sealed class MenuMissionPins : Component
{
    public Vector2 mainLine = new(190.8f, 26.4f), moneyEasy = new(386.6f, 73.4f), activity = new(456.5f, -190);
    public Vector2 boss = new(301.3f, -72.2f), weaponLearn = new(514.9f, 18.6f), sniper = new(650, -120);

    public Vector2 Of(CMissionName kind) => kind switch
    {
        CMissionName.MoneyEasy => moneyEasy,
        CMissionName.ACTIVITY => activity,
        CMissionName.Boss => boss,
        CMissionName.WeaponLearn => weaponLearn,
        CMissionName.Sniper => sniper,
        _ => mainLine,
    };
}

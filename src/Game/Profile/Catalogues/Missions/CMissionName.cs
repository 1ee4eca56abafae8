namespace Linxi.Game;

/// <summary>The kinds of mission. Tables, saves and script names hold these numbers.</summary>
public enum CMissionName
{
    MainLine,
    MoneyEasy,
    ACTIVITY,
    Boss,
    WeaponLearn,
    Sniper,
}

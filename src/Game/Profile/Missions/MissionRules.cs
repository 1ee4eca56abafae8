namespace Linxi.Game;

/// <summary>The rules that differ between the kinds of mission.</summary>
/// <param name="WeakDivisor">Divides the damage of weapons below the recommended score.</param>
/// <param name="Weapons">The weapons that are allowed: classes, or single weapons by name. The shop shows the first.</param>
/// <param name="WeaponsWord">The key of the word that names these weapons.</param>
public sealed record MissionRules(MoneyType Money, float WeakDivisor, string[] Weapons, string WeaponsWord)
{
    static readonly string[] noSniperRifles =
        [nameof(GunType.Rifle), nameof(GunType.Pistol), nameof(GunType.Shotgun), nameof(GunType.Special)];

    static readonly MissionRules
        story = new(MoneyType.Cash, 1.7f, noSniperRifles, "mission_weapons_story") { ReplayDivisor = 20 },
        boss = story with { EnergyCost = 2 },
        money = story with { WeakDivisor = 1.5f },
        challenge = new(MoneyType.Cash, 1, ["All"], ""),
        activity = new(MoneyType.Cash, 1, ["All"], "mission_weapons_named"),
        sniper = new(MoneyType.Silver, 1.7f, [nameof(GunType.Sniper)], "mission_weapons_sniper"),
        island = new(MoneyType.Gold, 1.7f, ["Swift", "Shark"], "mission_weapons_named"),
        mine = island with { Weapons = ["Tommy", "3Crown"] };

    public int EnergyCost { get; init; } = 1;

    /// <summary>Divides the reward when a cleared mission is played again; 0 when replays pay nothing.</summary>
    public int ReplayDivisor { get; init; }

    public static MissionRules Of(int map, CMissionName kind) => (map, kind) switch
    {
        (Constants.DLC_OFFSET, CMissionName.MainLine) => island,
        (Constants.DLC_OFFSET + 1, CMissionName.MainLine) => mine,
        (_, CMissionName.Boss) => boss,
        (_, CMissionName.MoneyEasy) => money,
        (_, CMissionName.Sniper) => sniper,
        (_, CMissionName.WeaponLearn) => challenge,
        (_, CMissionName.ACTIVITY) => activity,
        _ => story,
    };

    /// <summary>Whether missions of this kind are played for points.</summary>
    public static bool IsForScore(CMissionName kind) => kind is CMissionName.ACTIVITY or CMissionName.WeaponLearn;

    /// <summary>Whether missions of this kind lend the player their only weapon.</summary>
    public static bool LendsWeapon(CMissionName kind) => kind == CMissionName.WeaponLearn;

    public bool Allows(string gun) => gun != "" && Array.Exists(Weapons, asked => ProfileGunConfigs.isGunOK(gun, asked, out _));

    /// <summary>The reward for playing a cleared mission again. Halves are rounded to even.</summary>
    public int ReplayReward(int reward) => ReplayDivisor == 0 ? 0 : (int)MathF.Round((float)reward / ReplayDivisor);
}

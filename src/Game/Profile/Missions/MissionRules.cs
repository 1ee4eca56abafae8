namespace Linxi.Game;

/// <summary>What the kinds of mission differ in.</summary>
/// <param name="WeakDivisor">Divides the damage of weapons below the recommended score.</param>
/// <param name="Weapons">What may be taken along: classes, or weapons by name. The shop shows the first.</param>
/// <param name="WeaponsWord">The word that names these weapons.</param>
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

    /// <summary>Of the reward, when a cleared mission is played again; 0 when it pays nothing then.</summary>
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

    /// <summary>Whether such a mission is played for points.</summary>
    public static bool IsForScore(CMissionName kind) => kind is CMissionName.ACTIVITY or CMissionName.WeaponLearn;

    public bool Allows(string gun) => gun != "" && Array.Exists(Weapons, asked => ProfileGunConfigs.isGunOK(gun, asked, out _));

    /// <summary>Halves are rounded to the even neighbour.</summary>
    public int ReplayReward(int reward) => ReplayDivisor == 0 ? 0 : (int)MathF.Round((float)reward / ReplayDivisor);
}

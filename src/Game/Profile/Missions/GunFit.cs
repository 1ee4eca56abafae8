namespace Linxi.Game;

/// <summary>How an equipped weapon suits a mission.</summary>
/// <param name="Fits">Whether the mission allows the weapon.</param>
/// <param name="Divisor">Divides the weapon's damage; above 1 when its score is below the recommended one.</param>
public readonly record struct GunFit(string Name, int Score, bool Fits, float Divisor = 1)
{
    const float OneWeakDivisor = 1.25f;

    public static readonly GunFit None = new("", 0, Fits: false);

    public bool IsWeak => Fits && Divisor > 1;

    /// <summary>Whether the weapon is allowed and strong enough.</summary>
    public bool IsGood => Fits && !IsWeak;

    public static (GunFit First, GunFit Second) Of(string gun1, string gun2, MissionRules rules, float needScore)
    {
        var first = Judge(gun1);
        var second = Judge(gun2);
        if (first.IsWeak && !second.IsWeak) first = first with { Divisor = OneWeakDivisor };
        else if (second.IsWeak && !first.IsWeak) second = second with { Divisor = OneWeakDivisor };
        return (first, second);

        GunFit Judge(string gun)
        {
            if (!rules.Allows(gun)) return new(gun, 0, Fits: false);
            int score = ProfileGunData.GetScore(gun);
            return new(gun, score, Fits: true, score < needScore ? rules.WeakDivisor : 1);
        }
    }
}

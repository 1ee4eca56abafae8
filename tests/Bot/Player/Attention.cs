namespace Linxi.Bot;

/// <summary>Decides which enemies a person has noticed, and whether he takes the time to aim at a head.</summary>
sealed class Attention(Skill skill, Rng rng)
{
    readonly Dictionary<ZombieAbs, double> hiddenSince = [];
    readonly Dictionary<ZombieAbs, bool> headHabits = [];

    /// <summary>Whether an enemy is near or he is badly hurt.</summary>
    public bool IsPressed { get; private set; }

    public void LookAt(HeroController hero) =>
        IsPressed = hero.hp <= HeroController.lowHp || TargetFinder.CountEnemies(hero.Owner.Position, skill.CalmRange) > 0;

    /// <summary>Whether he has noticed a target. An arrow on the HUD points to enemies out of view, which he sees late.</summary>
    public bool Notices(Target target)
    {
        if (target.Entity is not ZombieAbs zombie) return true;
        if (TargetFinder.IsInView(target))
        {
            hiddenSince.Remove(zombie);
            return true;
        }
        hiddenSince.TryAdd(zombie, Time.Real);
        return Time.Real - hiddenSince[zombie] >= skill.LooksRoundAfter;
    }

    public bool AimsAtHead(ZombieAbs zombie, float distance)
    {
        if (!headHabits.ContainsKey(zombie)) headHabits[zombie] = rng.Value < skill.HeadHabit;
        return headHabits[zombie] && distance < skill.HeadRange && !IsPressed;
    }
}

namespace Linxi.Bot;

/// <summary>What a person has noticed of the enemies, and whether he takes the time to aim at a head.</summary>
sealed class Attention(Skill skill, Rng rng)
{
    readonly Dictionary<ZombieAbs, double> hiddenSince = [];
    readonly Dictionary<ZombieAbs, bool> headHabits = [];

    /// <summary>Somebody is near, or he is badly hurt.</summary>
    public bool IsPressed { get; private set; }

    public void LookAt(HeroController hero) =>
        IsPressed = hero.hp <= HeroController.lowHp || TargetFinder.CountEnemies(hero.Owner.Position, skill.CalmRange) > 0;

    /// <summary>Of those out of view an arrow on the HUD tells, which he sees late.</summary>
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

namespace Linxi.Game;

/// <summary>A passive NPC: he gestures to his own lines, ducks from zombies, and waves to a distant hero.</summary>
public sealed class Bystander : Component
{
    const float FearRange = 10, WaveRange = 25;

    /// <summary>The word key of his name in conversations.</summary>
    public string nameKey = "";

    string speaker = "";

    ClipPlayer clips => field ??= Owner.Require<ClipPlayer>();

    string CurrentClip => IsSpeaking ? "Talk" : IsThreatened() ? "Scared" : IsHeroFar ? "Wave" : "Idle";

    bool IsSpeaking => GameMenu.INSTANCE?.talkController.Speaker == speaker;

    bool IsHeroFar => HeroController.INSTANCE is { } hero && !IsWithin(WaveRange, hero.Owner);

    protected override void Created() => speaker = WordResources.GetWord(nameKey);

    protected override void Step() => clips.CrossFade(CurrentClip);

    bool IsThreatened()
    {
        foreach (var zombie in StgZombieBornDealer.zombies)
            if (!zombie.isDead && IsWithin(FearRange, zombie.Owner)) return true;
        return false;
    }

    bool IsWithin(float range, SceneObject other) => Vector3.Distance(Owner.Position, other.Position) < range;
}

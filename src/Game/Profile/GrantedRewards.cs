namespace Linxi.Game;

/// <summary>
/// Rewards that are in the profile already and that the player has yet to see. The menu shows them when it can.
/// </summary>
public static class GrantedRewards
{
    static readonly Queue<string> unseen = [];

    /// <summary>Granted, but still behind turning reels. Counters leave it out until it is revealed.</summary>
    public static string Hidden { get; private set; } = "";

    /// <summary>Raised with each reward that this class puts into the profile.</summary>
    public static event Action<string>? Given;

    /// <summary>Puts a reward into the profile now, and tells of it later.</summary>
    public static void Give(string reward)
    {
        Grant(reward);
        Add(reward);
    }

    /// <summary>Puts a reward into the profile now, and tells of it after <see cref="Reveal"/>.</summary>
    public static void GiveHidden(string reward)
    {
        Reveal();
        Grant(reward);
        Hidden = reward;
    }

    public static void Reveal()
    {
        if (Hidden != "") Add(Hidden);
        Hidden = "";
    }

    /// <summary>Tells of a reward such as "cash,500;grenade,2". It grants nothing.</summary>
    public static void Add(string reward) => unseen.Enqueue(reward);

    public static string? Take() => unseen.TryDequeue(out string? reward) ? reward : null;

    static void Grant(string reward)
    {
        Profile.Grant(reward);
        Given?.Invoke(reward);
    }
}

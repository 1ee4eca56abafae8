namespace Linxi.Game;

/// <summary>Rewards that are in the profile already, queued until the menu can show them to the player.</summary>
public static class GrantedRewards
{
    static readonly Queue<string> unseen = [];

    /// <summary>The reward that was granted but is hidden until the reels stop. Counters leave it out until then.</summary>
    public static string Hidden { get; private set; } = "";

    /// <summary>Raised with each reward that this class puts into the profile.</summary>
    public static event Action<string>? Given;

    /// <summary>Grants a reward and queues it to be shown.</summary>
    public static void Give(string reward)
    {
        Grant(reward);
        Add(reward);
    }

    /// <summary>Grants a reward that is queued to be shown only after <see cref="Reveal"/>.</summary>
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

    /// <summary>Queues a reward such as "cash,500;grenade,2" to be shown. It grants nothing.</summary>
    public static void Add(string reward) => unseen.Enqueue(reward);

    public static string? Take() => unseen.TryDequeue(out string? reward) ? reward : null;

    static void Grant(string reward)
    {
        Profile.Grant(reward);
        Given?.Invoke(reward);
    }
}

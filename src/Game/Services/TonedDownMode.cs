namespace Linxi.Game;

/// <summary>
/// Applies the server's setting of the toned-down mode. Missions choose their blood and objects while they load, so a change
/// takes effect with the next one.
/// </summary>
public static class TonedDownMode
{
    static (bool IsOn, bool HasNoBlood)? next;

    public static void Set(bool isOn, bool hasNoBlood) => next = (isOn, hasNoBlood);

    /// <summary>Called when a mission begins to load.</summary>
    public static void Apply()
    {
        if (next is not { } change) return;
        Profile.isRiverCrab = change.IsOn;
        Profile.isNoBlood = change.HasNoBlood;
        next = null;
    }
}

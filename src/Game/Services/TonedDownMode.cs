namespace Linxi.Game;

/// <summary>
/// Which versions run toned down is the server's to say. A mission chooses its blood and its objects while it loads, so
/// a change waits for the next one.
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

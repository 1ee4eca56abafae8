namespace Linxi.Game;

/// <summary>
/// Applies the setting of the toned-down mode: at once, or after the mission that has already chosen its blood and objects.
/// </summary>
public static class TonedDownMode
{
    static (bool IsOn, bool HasNoBlood)? next;
    static bool isMissionOn;

    public static void Set(bool isOn, bool hasNoBlood)
    {
        next = (isOn, hasNoBlood);
        if (!isMissionOn) Apply();
    }

    /// <summary>Called when a mission begins to load. The mode then stays as it is.</summary>
    public static void MissionBegins() => isMissionOn = true;

    /// <summary>Called when the menu loads after a mission.</summary>
    public static void MissionEnds()
    {
        isMissionOn = false;
        Apply();
    }

    static void Apply()
    {
        if (next is not { } change) return;
        Profile.isRiverCrab = change.IsOn;
        Profile.isNoBlood = change.HasNoBlood;
        next = null;
    }
}

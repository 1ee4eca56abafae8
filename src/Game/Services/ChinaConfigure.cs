namespace Linxi.Game;

/// <summary>Settings that differ between editions of the game.</summary>
public static class ChinaConfigure
{
    public static string VersionName { get; set; } = "1.74";

    /// <summary>The game's app ID at the chat service; sharing is disabled without one.</summary>
    public static string wxCode { get; set; } = "";

    /// <summary>The more expensive packs are only offered with a third-party payment channel.</summary>
    public static bool HaveThirdPartPay { get; set; } = true;
}

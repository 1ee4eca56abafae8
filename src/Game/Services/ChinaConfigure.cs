namespace Linxi.Game;

/// <summary>What differs from one edition of the game to another.</summary>
public static class ChinaConfigure
{
    public static string VersionName { get; set; } = "1.74";

    /// <summary>The game's code with the chat service; sharing is off without one.</summary>
    public static string wxCode { get; set; } = "";

    /// <summary>Without an outside payment channel the dearer packs are not offered.</summary>
    public static bool HaveThirdPartPay { get; set; } = true;
}

namespace Linxi.Game;

/// <summary>How a weapon behaves, as its file "_Type" says; most have none and behave like their class.</summary>
public enum GunLogic
{
    Usual,

    /// <summary>One in each hand.</summary>
    Gun2,

    /// <summary>A shotgun with a magazine.</summary>
    Shotgun2,

    Bow,
    Baton,
    Launcher,

    /// <summary>Never aimed.</summary>
    Minigun,
}

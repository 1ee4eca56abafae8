namespace Linxi.Game;

/// <summary>What the camera of a kill shot does.</summary>
public enum SniperBulletState
{
    /// <summary>The bullet leaves the muzzle, seen by the hero.</summary>
    OutGun_0,

    /// <summary>The camera catches up with it.</summary>
    Move_AnimatPosition_1,

    /// <summary>They fly side by side.</summary>
    AnimatMove_2,

    /// <summary>The camera falls behind as the bullet arrives.</summary>
    Camera_Slow_Stop_3,

    ZombieDieFast_4,
    ZombieDieSlow_5,
    NULL = 1001,
}

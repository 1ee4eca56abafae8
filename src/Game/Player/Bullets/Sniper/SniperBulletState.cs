namespace Linxi.Game;

/// <summary>The phases of the camera that follows a kill shot.</summary>
public enum SniperBulletState
{
    /// <summary>The bullet leaves the muzzle, seen by the hero.</summary>
    OutGun_0,

    /// <summary>The camera catches up with the bullet.</summary>
    Move_AnimatPosition_1,

    /// <summary>The camera flies beside the bullet.</summary>
    AnimatMove_2,

    /// <summary>The camera falls behind as the bullet arrives.</summary>
    Camera_Slow_Stop_3,

    ZombieDieFast_4,
    ZombieDieSlow_5,
    NULL = 1001,
}

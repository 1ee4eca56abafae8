namespace Linxi.Game;

/// <summary>How an armed person fights, unhurt or hurt.</summary>
/// <param name="Interval">Seconds between shots.</param>
/// <param name="TurnRate">The rate at which he turns to his target.</param>
/// <param name="MinFacing">The cosine of the angle to the target within which he shoots.</param>
/// <param name="RecoverTime">Seconds for which he holds fire after a flinch.</param>
/// <param name="AimHeight">The height above a zombie's feet at which he aims.</param>
/// <param name="Shot">The animation state of a shot.</param>
/// <param name="Flinch">The animation state in which he flinches.</param>
public sealed record ShootingStance(
    FloatRange Interval, float TurnRate, float MinFacing, float RecoverTime, FloatRange AimHeight, string Shot, string Flinch)
{
    public static ShootingStance Upright { get; } = new(Interval: 1, TurnRate: 1.25f, MinFacing: 0.8f, RecoverTime: 0.8f,
        AimHeight: new(2, 3), Shot: "SHOOT", Flinch: "ATTACKED");

    public static ShootingStance Bent { get; } = new(Interval: 1, TurnRate: 0.75f, MinFacing: -1, RecoverTime: 2,
        AimHeight: new(1, 2), Shot: "HURT_SHOOT", Flinch: "HURT_ATTACKED");
}

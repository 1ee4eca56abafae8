namespace Linxi.Game;

/// <summary>The node above the camera that shots kick and blows spin, and that springs back to rest.</summary>
public sealed class GameCameraFireRot : RealTimeScale
{
    static readonly Vector3 maxSpeed = new(300, 450, 450);

    /// <summary>The way back, in degrees a second: so many, and so many more for each degree off.</summary>
    public float backBaseSpeed = 2.2f, backSpeedAdd = 3;

    /// <summary>Lost by each part of the speed in every step.</summary>
    public float resistance = 100;

    public Camera sceneCamera;

    /// <summary>Degrees a second about the world's axes.</summary>
    Vector3 speed;

    /// <summary>Lifts the view by so many degrees at once, and rolls it a little.</summary>
    public void ApplyFire(float force)
    {
        TurnInWorld(Quaternion.CreateFromAxisAngle(sceneCamera.Owner.Right, -force * Geometry.ToRadians));
        TurnInWorld(Quaternion.CreateFromAxisAngle(sceneCamera.Owner.Forward, -force / 10 * Geometry.ToRadians));
    }

    public void ApplyForce(Vector3 force) =>
        speed = Vector3.Clamp(speed + sceneCamera.Owner.Rotation.Turn(force), -maxSpeed, maxSpeed);

    protected override void Step()
    {
        float seconds = UpdateRealTimeDelta();
        if (speed != Vector3.Zero) TurnInWorld(Quaternion.FromEuler(speed * seconds));
        speed = Vector3.Max(speed - new Vector3(resistance), Vector3.Zero);

        if (Owner.LocalRotation.IsIdentity) return;
        var angles = Owner.LocalEuler;
        Owner.LocalEuler = new Vector3(Eased(angles.X, seconds), Eased(angles.Y, seconds), Eased(angles.Z, seconds));
    }

    void TurnInWorld(Quaternion turn) => Owner.Rotation = turn * Owner.Rotation;

    float Eased(float angle, float seconds)
    {
        angle = Geometry.Wrap180(angle);
        return Geometry.MoveTowards(angle, 0, (backBaseSpeed + Math.Abs(angle) * backSpeedAdd) * seconds);
    }
}

namespace Linxi.Game;

/// <summary>View recoil: the camera's parent node, which shots kick and blows spin, and which springs back to rest.</summary>
public sealed class GameCameraFireRot : RealTimeScale
{
    static readonly Vector3 maxSpeed = new(300, 450, 450);

    /// <summary>The recovery speed in degrees per second, and its increase for each degree of deflection.</summary>
    public float backBaseSpeed = 2.2f, backSpeedAdd = 3;

    /// <summary>Subtracted from each component of the speed in every step.</summary>
    public float resistance = 100;

    public Camera sceneCamera;

    /// <summary>Degrees per second about the world axes.</summary>
    Vector3 speed;

    /// <summary>Pitches the view up by this many degrees, and rolls it a little.</summary>
    public void ApplyFire(float force)
    {
        TurnInWorld(Quaternion.CreateFromAxisAngle(sceneCamera.Owner.Right, -force * Geometry.ToRadians));
        TurnInWorld(Quaternion.CreateFromAxisAngle(sceneCamera.Owner.Forward, -force / 10 * Geometry.ToRadians));
    }

    public void ApplyForce(Vector3 force) =>
        speed = Vector3.Clamp(speed + sceneCamera.Owner.Rotation.Rotate(force), -maxSpeed, maxSpeed);

    protected override void Step()
    {
        float seconds = UpdateRealTimeDelta();
        if (speed != Vector3.Zero) TurnInWorld(Quaternion.FromEuler(speed * seconds));
        speed = Vector3.Max(speed - new Vector3(resistance), Vector3.Zero);

        if (Owner.LocalRotation.IsIdentity) return;
        var angles = Owner.LocalEuler;
        Owner.LocalEuler = new Vector3(Recovered(angles.X, seconds), Recovered(angles.Y, seconds), Recovered(angles.Z, seconds));
    }

    void TurnInWorld(Quaternion turn) => Owner.Rotation = turn * Owner.Rotation;

    float Recovered(float angle, float seconds)
    {
        angle = Geometry.Wrap180(angle);
        return Geometry.MoveTowards(angle, 0, (backBaseSpeed + Math.Abs(angle) * backSpeedAdd) * seconds);
    }
}

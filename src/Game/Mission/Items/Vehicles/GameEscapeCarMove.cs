namespace Linxi.Game;

/// <summary>The body of the escape car. Jolts throw it about, and the view of whoever rides on it.</summary>
public sealed class GameEscapeCarMove : Component
{
    const float ViewKick = 100;

    /// <summary>The speed at which the body returns to its place, and the increase for each unit of distance.</summary>
    public float backBaseSpeed = 1, backSpeedAdd = 5;

    /// <summary>Subtracted from each component of the speed in every step.</summary>
    public float resistance = 5;

    Vector3 speed;

    public void ApplyForce(Vector3 force)
    {
        var jolt = Owner.Rotation.Rotate(force);
        speed += jolt;
        GameCameraController.INSTANCE?.fireRot.ApplyForce(jolt * ViewKick);
    }

    protected override void Step()
    {
        Owner.Position += speed * Time.Delta;
        speed = Vector3.Max(speed - new Vector3(resistance), Vector3.Zero);
        var off = Owner.LocalPosition;
        Owner.LocalPosition = new Vector3(Returned(off.X), Returned(off.Y), Returned(off.Z));
    }

    float Returned(float off) => off - Math.Sign(off) * (backBaseSpeed + Math.Abs(off) * backSpeedAdd) * Time.Delta;
}

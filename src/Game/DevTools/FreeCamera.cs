namespace Linxi.Game;

/// <summary>
/// A fly camera: a held mouse button turns it, W A S D move it, E and Q raise and lower it, Shift moves it faster.
/// </summary>
public sealed class FreeCamera : Component
{
    const float DegreesPerUnit = 0.2f, Speed = 10, FastFactor = 4;

    public static FreeCamera Create(Vector3 from, Vector3 to)
    {
        var cameraObject = new SceneObject("FreeCamera") { Position = from };
        cameraObject.LookAt(to);
        var camera = new Camera { FieldOfView = 45, Near = 0.1f, Background = new(0.55f, 0.58f, 0.62f) };
        cameraObject.Add<DynamicResolution>().Include(cameraObject.Add(camera));
        return cameraObject.Add<FreeCamera>();
    }

    protected override void Step()
    {
        Input.MouseCaptured = Input.IsDown(Key.MouseLeft) || Input.IsDown(Key.MouseRight);
        var rotation = Input.MouseMovement * DegreesPerUnit;
        Owner.Euler = new(Math.Clamp(Owner.Forward.Pitch - rotation.Y, -89, 89), Owner.Forward.Yaw + rotation.X, 0);

        var direction =
            Owner.Forward * Axis(Key.W, Key.S) + Owner.Right * Axis(Key.D, Key.A) + Vector3.UnitY * Axis(Key.E, Key.Q);
        Owner.Position += direction.Normalized * Speed * (Input.IsDown(Key.Shift) ? FastFactor : 1) * Time.RealDelta;
    }

    static float Axis(Key positive, Key negative) => (Input.IsDown(positive) ? 1 : 0) - (Input.IsDown(negative) ? 1 : 0);
}

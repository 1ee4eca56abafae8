namespace Linxi.Game;

/// <summary>
/// A camera to look around with: a held mouse button turns it, W A S D move it, E and Q lift and lower, Shift hurries.
/// </summary>
public sealed class FreeCamera : Component
{
    const float DegreesPerUnit = 0.2f, Speed = 10, Hurry = 4;

    public static FreeCamera Make(Vector3 from, Vector3 to)
    {
        var eye = new SceneObject("FreeCamera") { Position = from };
        eye.LookAt(to);
        var camera = new Camera { FieldOfView = 45, Near = 0.1f, Background = new(0.55f, 0.58f, 0.62f) };
        eye.Add<ScaledPicture>().Include(eye.Add(camera));
        return eye.Add<FreeCamera>();
    }

    protected override void Step()
    {
        Input.MouseCaptured = Input.IsDown(Key.MouseLeft) || Input.IsDown(Key.MouseRight);
        var turn = Input.MouseMovement * DegreesPerUnit;
        Owner.Euler = new(Math.Clamp(Owner.Forward.Pitch - turn.Y, -89, 89), Owner.Forward.Yaw + turn.X, 0);

        var way = Owner.Forward * Push(Key.W, Key.S) + Owner.Right * Push(Key.D, Key.A) + Vector3.UnitY * Push(Key.E, Key.Q);
        Owner.Position += way.Normalized * Speed * (Input.IsDown(Key.Shift) ? Hurry : 1) * Time.RealDelta;
    }

    static float Push(Key more, Key less) => (Input.IsDown(more) ? 1 : 0) - (Input.IsDown(less) ? 1 : 0);
}

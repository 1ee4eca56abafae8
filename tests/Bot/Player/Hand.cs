namespace Linxi.Bot;

/// <summary>The hand on the mouse: it lags behind a moving mark and never points exactly where it means to.</summary>
sealed class Hand(Rng luck)
{
    const float ShareOfTheWayAStep = 0.12f, MostDegreesAStep = 2.5f;
    const float ErrorDegrees = 3, CloseEnoughDegrees = 2;

    Vector2 error;
    bool isPulling;

    public static void Tap(Key key)
    {
        Input.Post(InputEvent.Down(key));
        Input.Post(InputEvent.Up(key));
    }

    /// <summary>After each shot and for each new mark it is off in another way.</summary>
    public void Flinch() => error = new Vector2(luck.Value - luck.Value, luck.Value - luck.Value) * ErrorDegrees;

    /// <summary>Moves the mouse towards the point, and tells whether it seems to be there.</summary>
    public bool Follow(Vector3 point)
    {
        var rig = GameCameraController.INSTANCE!;
        Vector3 wanted = point - Eyes.Position, view = Eyes.Camera.Forward;
        var off = new Vector2(Geometry.Wrap180(wanted.Yaw - view.Yaw), view.Pitch - wanted.Pitch);
        off += error * rig.sceneCamera.FieldOfView / GameCameraController.NormalFov;

        var turn = Vector2.Clamp(off * ShareOfTheWayAStep, new(-MostDegreesAStep), new(MostDegreesAStep));
        Input.Post(InputEvent.MouseMoved(Vector2.Round(turn / rig.DegreesPerCount)));
        return off.Length() < CloseEnoughDegrees;
    }

    public void Trigger(bool pulled)
    {
        if (pulled != isPulling) Input.Post(pulled ? InputEvent.Down(Key.MouseLeft) : InputEvent.Up(Key.MouseLeft));
        isPulling = pulled;
    }
}

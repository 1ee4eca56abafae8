namespace Linxi.Bot;

/// <summary>Simulated mouse aim: it lags behind a moving target and is never quite accurate.</summary>
sealed class MouseAim(Rng rng)
{
    const float FractionPerStep = 0.12f, MaxDegreesPerStep = 2.5f;
    const float ErrorDegrees = 3, ToleranceDegrees = 2, MissDegrees = 30;

    // The tolerance while the trigger is held, so that a small deviation doesn't interrupt the fire.
    const float HeldTolerance = 4;

    Vector2 error;
    bool isTriggerDown;

    public static void Tap(Key key)
    {
        Input.Post(InputEvent.Down(key));
        Input.Post(InputEvent.Up(key));
    }

    /// <summary>Picks a new random aiming error, after each shot and for each new target.</summary>
    public void ResetError() => error = new Vector2(rng.Value - rng.Value, rng.Value - rng.Value) * ErrorDegrees;

    /// <summary>Aims over the heads of all, for one shot.</summary>
    public void LookAway() => error.Y += MissDegrees;

    /// <summary>Moves the mouse towards the point. True when it is close enough to fire.</summary>
    /// <param name="radius">The target's radius; within it any shot hits.</param>
    public bool Follow(Vector3 point, float radius = 0)
    {
        var rig = GameCameraController.INSTANCE!;
        Vector3 wanted = point - TargetFinder.Position, view = TargetFinder.Camera.Forward;
        var offset = new Vector2(Geometry.Wrap180(wanted.Yaw - view.Yaw), view.Pitch - wanted.Pitch);
        float magnified = rig.sceneCamera.FieldOfView / GameCameraController.NormalFov;
        offset += error * magnified;

        var turn = Vector2.Clamp(offset * FractionPerStep, new(-MaxDegreesPerStep), new(MaxDegreesPerStep));
        Input.Post(InputEvent.MouseMoved(Vector2.Round(turn / rig.DegreesPerCount)));
        float tolerance =
            Math.Max(isTriggerDown ? HeldTolerance : ToleranceDegrees, float.RadiansToDegrees(radius / wanted.Length()));
        return offset.Length() < tolerance * (TargetFinder.HasScope ? magnified : 1);
    }

    public void SetTrigger(bool isDown)
    {
        if (isDown != isTriggerDown) Input.Post(isDown ? InputEvent.Down(Key.MouseLeft) : InputEvent.Up(Key.MouseLeft));
        isTriggerDown = isDown;
    }
}

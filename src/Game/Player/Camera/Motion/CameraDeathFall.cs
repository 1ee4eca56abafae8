/*
 * Begin drops and turns the camera with two tweens of equal length, and the end of the turn calls
 * Bounce. Bounce then starts a dip or plays the last one backwards, and the end of the dip's
 * rotation tween calls it again. This goes on until groundPlayMul is used up, so an instance
 * serves one fall.
 */
namespace Linxi.Game;

/// <summary>The death camera: it drops to the ground and bounces there three times.</summary>
sealed class CameraDeathFall(SceneObject camera)
{
    const float FallTime = 0.25f, DipTime = 0.2f;
    const float LossPerBounce = 0.16f;
    const float Room = 0.4f;

    static readonly Vector3 Ground = new(0, -2, -3);

    bool groundPlayForward = true;
    float groundPlayMul = 1;

    public void Begin(Vector3 hitDirection)
    {
        // A turn still running would go on writing the rotation that the fall animates.
        if (camera.Get<TweenRotation>() is { } turning) turning.On = false;

        var drop = camera.Add(new CTweenPosition { fromV3 = camera.LocalPosition, toV3 = FreeGround(), duration = FallTime });
        drop.begin();

        var away = (Quaternion.Conjugate(camera.Parent!.Rotation) * Quaternion.LookRotation(-hitDirection.Flat)).Euler;
        var turn = camera.Add(new CTweenRotation { fromV3 = camera.LocalEuler, toV3 = away with { X = 0 }, duration = FallTime });
        turn.action = Bounce;
        turn.begin();
    }

    /// <summary>Where it comes to lie: nearer to him if there is a wall behind him.</summary>
    Vector3 FreeGround()
    {
        var hero = camera.Parent!;
        var feet = hero.ToWorld(Ground with { Z = 0 });
        var back = hero.ToWorld(Ground) - feet;
        var wall = Physics.SphereCast(feet, Room, back, back.Length(), LayerMask.Of("Scene"));
        // With an unscaled hero, a wall hit at 1.2 gives a Z of -1.2, and no hit gives the full
        // -3.
        return Ground with { Z = -Math.Min(wall?.Distance ?? back.Length(), back.Length()) };
    }

    /// <summary>
    /// The strength runs 0.84, 0.68, 0.52, 0.36, 0.2, 0.04 and then below zero, which ends it: dips
    /// at 0.84, 0.52 and 0.2, each followed by its way back.
    /// </summary>
    void Bounce()
    {
        groundPlayMul -= LossPerBounce;
        if (groundPlayMul <= 0) return;
        if (groundPlayForward)
        {
            Dip();
        }
        else
        {
            // Both tweens exist by now, as the first call goes to Dip.
            camera.Get<TweenPosition>()!.Play(forward: false);
            camera.Get<TweenRotation>()!.Play(forward: false);
        }
        groundPlayForward = !groundPlayForward;
    }

    void Dip()
    {
        float seconds = groundPlayMul * DipTime;
        var shift = new Vector3(0, -0.3f, 0) + Rng.Cosmetic.InsideBox(new(0.001f, 0.02f, 0.001f));
        var nod = new Vector3(3, 0, 0) + Rng.Cosmetic.InsideBox(new(0.3f, 1, 0.5f));
        TweenPosition.Begin(camera, seconds, camera.LocalPosition + shift * groundPlayMul);
        var turn = TweenRotation.Begin(camera, seconds, camera.LocalEuler + nod * groundPlayMul);
        turn.method = UITweener.Method.Linear;
        turn.ignoreTimeScale = true;
        turn.delay = 0;
        turn.onFinished = _ => Bounce();
    }
}

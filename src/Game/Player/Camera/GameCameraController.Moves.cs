namespace Linxi.Game;

// The camera moves that only some scenes need.
public sealed partial class GameCameraController
{
    const float RiseSeconds = 2, WalkSpeed = 6;
    const float WalkBob = 7, AimedWalkBob = 2;

    Vector3 upLocalAngle;

    /// <summary>Walks the hero relative to the view. Must be called in every step.</summary>
    /// <param name="delta">x to the right, y ahead, up to 1.</param>
    public void OnHeroTouchMove(Vector2 delta)
    {
        if (HeroController.INSTANCE is not { IsPlaying: true } hero) return;
        hero.agent.Velocity = (mainCameraTrans.Forward.Flat * delta.Y + mainCameraTrans.Right.Flat * delta.X) * WalkSpeed;
        gunBob.LateUpdateBob(delta.Length() * (GameWeapon.Current is { isAimed: true } ? AimedWalkBob : WalkBob));
    }

    /// <summary>Lifts the view from the ground, to where it was before the fall.</summary>
    public void TweenToUp()
    {
        TweenPosition.Begin(mainCameraTrans, RiseSeconds, Vector3.Zero).method = UITweener.Method.EaseInOut;
        TurnTo(upLocalAngle, RiseSeconds).onFinished = _ =>
        {
            mainFireShake.On = true;
            isVerticalLocked = isHorizontalLocked = false;
        };
    }

    /// <summary>Pushes the view back from what it looks at, and lets it return.</summary>
    public void TweenParentBackward(float length, float time)
    {
        var thrown = mainCameraTrans.Parent!;
        var back = Quaternion.Conjugate(thrown.Parent!.Rotation).Rotate(-mainCameraTrans.Forward);
        var push = TweenPosition.Begin(thrown, time, thrown.LocalPosition + back * length);
        push.method = UITweener.Method.EaseOut;
        push.onFinished = _ =>
        {
            push.onFinished = null;
            push.Play(false);
        };
    }

    /// <summary>Switches between drags that turn the camera and drags that turn the hero's body.</summary>
    public void ChangeHorizontalRotation()
    {
        ExchangeCameraAngleYInverse();
        camRotType = camRotType == GameCameraRotType.ROTBODY ? GameCameraRotType.ROTCAMERA : GameCameraRotType.ROTBODY;
    }
}

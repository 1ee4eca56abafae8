namespace Linxi.Game;

/// <summary>Plays clips on the hero's eye. They move it relative to where he looks, and he can look around meanwhile.</summary>
public sealed class GameCameraAnimation : Component
{
    public SceneObject eye;

    /// <summary>A target of its own for the clips, which would otherwise animate the weapon's bones, too.</summary>
    public SceneObject camera;

    public ClipPlayer anim;

    Vector3 eyePosition;

    public static GameCameraAnimation? INSTANCE { get => field.Alive(); private set; }

    public void Play(string clipName)
    {
        if (AnimationClipResources.Get(clipName) is not { } clips) return;
        anim.Clips = clips;
        anim.CrossFade(clipName);
        GameCameraController.INSTANCE?.ExchangeCameraAngleY();
    }

    protected override void Created()
    {
        INSTANCE = this;
        eyePosition = eye.LocalPosition;
    }

    protected override void LateStep()
    {
        if (anim.Clips == null) return;
        eye.LocalPosition = eyePosition + camera.LocalPosition;
        eye.LocalRotation = camera.LocalRotation;
    }
}

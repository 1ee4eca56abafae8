/*
 * Turns the slow motion of an injection into sound and picture. GameSlowMotion calls either FadeIn
 * or FadeOut in each of its steps, and screenEffectIsOn lets Begin and End run only when the
 * direction changes. The heartbeat outlasts the screen effect, because FadeOut keeps lowering its
 * volume until Silence destroys it.
 */
namespace Linxi.Game;

/// <summary>Feedback for the injection's slow motion: a heartbeat, a pulsing screen effect and a camera shake.</summary>
sealed class InjectionRush
{
    const float VolumeUpSpeed = 1, VolumeDownSpeed = 0.5f;
    const float MinVolume = 0.05f;
    const float ShakeDistance = 0.35f;
    const int ShakeCount = 5;

    AudioSource? heartBeatSource;
    bool screenEffectIsOn;

    // May exceed 1: it sounds the same but takes longer to fade out.
    float volume = 1;

    public void FadeIn(float gameSpeed, float seconds)
    {
        if (!screenEffectIsOn) Begin(gameSpeed);
        // Speed 0.3 gives a target of 1.4, which plays at 1 and takes 2.7 s to fall to MinVolume.
        float target = 2 * (1 - gameSpeed);
        SetVolume(Geometry.MoveTowards(volume, target, seconds * (volume <= target ? VolumeUpSpeed : VolumeDownSpeed)));
    }

    public void FadeOut(float seconds)
    {
        if (screenEffectIsOn) End();
        if (heartBeatSource == null) return;
        SetVolume(volume - seconds * VolumeDownSpeed);
        if (volume <= MinVolume) Silence();
    }

    public void Silence()
    {
        heartBeatSource.Alive()?.Owner.Destroy();
        heartBeatSource = null;
    }

    void Begin(float gameSpeed)
    {
        screenEffectIsOn = true;
        // A heartbeat that is still fading out is kept and swells again from its present volume.
        heartBeatSource ??= AudioManager.INSTANCE.Play("Effect/heartbeat", Vector3.Zero, loop: true);
        ScreenEffect.INSTANCE?.PushEffect(CEffect.Slomo3);
        if (GameCameraController.INSTANCE is not { slowMotionShake: var shake } rig) return;
        // The conjugate turns the view direction from world space into the shake object's own
        // space.
        var forward = Quaternion.Conjugate(shake.Owner.Rotation).Rotate(rig.mainCameraTrans.Forward);
        var shift = forward * ShakeDistance * (gameSpeed + 0.1f);
        shake.StartShake(shift.X, shift.Y, shift.Z, shake.MaxTime, shake.acc, ShakeCount);
    }

    void End()
    {
        screenEffectIsOn = false;
        ScreenEffect.INSTANCE?.PopEffect(CEffect.Slomo3);
        GameCameraController.INSTANCE?.slowMotionShake.On = false;
    }

    void SetVolume(float value)
    {
        volume = value;
        heartBeatSource?.Volume = Math.Min(volume, 1);
    }
}

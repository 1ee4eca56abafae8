namespace Linxi.Game;

/// <summary>What the hero feels while an injection slows the world: a heartbeat, a pulsing picture, a push of the view.</summary>
sealed class InjectionRush
{
    const float volumeUpSpeed = 1, volumeDownSpeed = 0.5f;
    const float Inaudible = 0.05f;
    const int Pushes = 5;

    SoundSource? heartBeatSource;
    bool screenEffectIsOn;

    // It may go above 1, which sounds like 1 but takes longer to fade.
    float volume = 1;

    public void Swell(float gameSpeed, float seconds)
    {
        if (!screenEffectIsOn) Begin(gameSpeed);
        float wanted = 2 * (1 - gameSpeed);
        SetVolume(Geometry.MoveTowards(volume, wanted, seconds * (volume <= wanted ? volumeUpSpeed : volumeDownSpeed)));
    }

    public void Ebb(float seconds)
    {
        if (screenEffectIsOn) End();
        if (heartBeatSource == null) return;
        SetVolume(volume - seconds * volumeDownSpeed);
        if (volume <= Inaudible) Silence();
    }

    public void Silence()
    {
        heartBeatSource.Alive()?.Owner.Destroy();
        heartBeatSource = null;
    }

    void Begin(float gameSpeed)
    {
        screenEffectIsOn = true;
        heartBeatSource ??= AudioManager.INSTANCE.Play("Effect/heartbeat", Vector3.Zero, loop: true);
        ScreenEffect.INSTANCE?.PushEffect(CEffect.Slomo3);
        if (GameCameraController.INSTANCE is not { slowMotionShake: var shake } rig) return;
        var push = Quaternion.Conjugate(shake.Owner.Rotation).Turn(rig.mainCameraTrans.Forward) * 0.35f * (gameSpeed + 0.1f);
        shake.StartShake(push.X, push.Y, push.Z, shake.MaxTime, shake.acc, Pushes);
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

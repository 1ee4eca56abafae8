using System.Collections;

namespace Linxi.Game;

/// <summary>Takes the view from the player for a look at something, and gives it back with a full clip.</summary>
public sealed class GameItemHeroLook : StgPrefabAbs
{
    const float LookSeconds = 1.5f, BackSeconds = 0.75f;
    static readonly Vector3 Eye = new(0, 3.3f, 0);

    /// <summary>Where the camera goes, measured from the hero's feet.</summary>
    public Vector3 camPos = Eye;

    /// <summary>The look and the view afterwards, as angles in the level.</summary>
    public Vector3 camRot, camBackRot;

    public float lookDelay, backDelay = 1;

    static GameCameraController Rig => GameCameraController.INSTANCE!;

    public override void Show() => Run(Look());

    // A hero who dies meanwhile neither swears, nor reloads, nor gets his view back.
    protected override void Step()
    {
        if (HeroController.INSTANCE is not { IsPlaying: true }) StopAll();
    }

    IEnumerator Look()
    {
        HeroController.INSTANCE!.agent.On = false;
        GameWeapon.Current?.PutDown(isInjection: false);
        Rig.gunShake.StopShake();
        Rig.cameraShake.StartShake(0, 0.03f, 0, 2);
        Rig.DisableMove();
        Rig.ExchangeCameraAngleYInverse();
        yield return MoveCamera(camPos, camRot, lookDelay, LookSeconds);

        AudioManager.INSTANCE.Play("Hero/shit");
        if (GameWeapon.Current != null) AudioManager.INSTANCE.PlayIgnoreTimeScale($"Gun/{GameWeapon.Current.weaponName}_Reload");
        yield return MoveCamera(Eye, camBackRot, backDelay, BackSeconds);

        Rig.cameraShake.StopShake();
        Rig.EnableMove();
        GameWeapon.Current?.ReloadEnd();
        GameWeapon.Current?.GetUp();
        EndAndVanish();
    }

    // Waits by the clock, not for the tweens: others may restart those.
    static IEnumerator MoveCamera(Vector3 place, Vector3 angles, float delay, float seconds)
    {
        yield return Wait.Seconds(delay);
        var glide = TweenPosition.Begin(Rig.mainCameraTrans, seconds, place - Eye);
        (glide.method, glide.ignoreTimeScale) = (UITweener.Method.EaseInOut, false);
        Rig.TurnTo(angles, seconds).ignoreTimeScale = false;
        yield return Wait.Seconds(seconds);
    }
}

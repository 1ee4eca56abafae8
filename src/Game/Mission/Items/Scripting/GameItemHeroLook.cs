using System.Collections;

namespace Linxi.Game;

/// <summary>A scripted look: takes the camera from the player, turns it to something and back, and reloads his weapon.</summary>
public sealed class GameItemHeroLook : StgPrefabAbs
{
    const float LookSeconds = 1.5f, BackSeconds = 0.75f;
    static readonly Vector3 EyeOffset = new(0, 3.3f, 0);

    /// <summary>The camera's position, relative to the hero's feet.</summary>
    public Vector3 camPos = EyeOffset;

    /// <summary>The camera's world rotation during the look and after it.</summary>
    public Vector3 camRot, camBackRot;

    public float lookDelay, backDelay = 1;

    static GameCameraController Rig => GameCameraController.INSTANCE!;

    public override void Show() => StartCoroutine(Look());

    // If the hero dies meanwhile, the camera must not return to the player.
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
        Rig.canMove.Hold(this);
        Rig.ExchangeCameraAngleYInverse();
        yield return MoveCamera(camPos, camRot, lookDelay, LookSeconds);

        AudioManager.INSTANCE.Play("Hero/shit");
        if (GameWeapon.Current != null) AudioManager.INSTANCE.PlayIgnoreTimeScale($"Gun/{GameWeapon.Current.weaponName}_Reload");
        yield return MoveCamera(EyeOffset, camBackRot, backDelay, BackSeconds);

        Rig.cameraShake.StopShake();
        Rig.canMove.Release(this);
        GameWeapon.Current?.ReloadEnd();
        GameWeapon.Current?.GetUp();
        FinishAndDestroy();
    }

    // Waits for the duration and not for the tweens, which other code may restart.
    static IEnumerator MoveCamera(Vector3 position, Vector3 angles, float delay, float seconds)
    {
        yield return Wait.Seconds(delay);
        var tween = TweenPosition.Begin(Rig.mainCameraTrans, seconds, position - EyeOffset);
        tween.method = UITweener.Method.EaseInOut;
        tween.ignoreTimeScale = false;
        Rig.TurnTo(angles, seconds).ignoreTimeScale = false;
        yield return Wait.Seconds(seconds);
    }
}

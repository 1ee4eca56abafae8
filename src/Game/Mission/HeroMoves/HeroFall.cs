using System.Collections;

namespace Linxi.Game;

/// <summary>Knocks the hero off a height: he flies an arc to a landing point, and slowly gets to his feet there.</summary>
public sealed class HeroFall : Component
{
    const float Gravity = -30;
    const float MinSeconds = 1.5f, MaxSeconds = 3, RiseSeconds = 3;
    const float SearchRadius = 5, LyingDepth = 2;

    /// <summary>The view first tilts up, for this fraction of the arc, and then down to the ground.</summary>
    const float MiddleTimePercent = 0.3f;

    static readonly Quaternion Upwards = Quaternion.FromEuler(-20, 0, 0), Downwards = Quaternion.FromEuler(90, 0, 0);

    static HeroFall? instance;

    readonly Curve curve = new(new(0, 0, 0, 3), new(1, 1)), slowUpCurve = new(new(0, 0), new(1, 1, 3));
    bool isFall;

    public static HeroFall INSTANCE => instance = instance.Alive() ?? new SceneObject("HeroFall").Add<HeroFall>();

    /// <summary>Whether the hero is in the air or getting up.</summary>
    public static bool IsFalling => instance.Alive() is { isFall: true };

    static HeroController Hero => HeroController.INSTANCE!;
    static SceneObject Eye => GameCameraController.INSTANCE!.mainCameraTrans;

    /// <summary>
    /// Knocks the hero down to a landing point, even during another fall. Does nothing if he is dead or sits in a vehicle.
    /// </summary>
    public void DoFall(GameItemHeroFall fallDest)
    {
        if (!Hero.IsPlaying || HeroSeat.Taken != null) return;
        StopAll();
        HeroWalk.Stop();
        Hero.agent.On = false;
        GameWeapon.Current?.PutDown(isInjection: false);
        StartCoroutine(Fall(fallDest.Owner.Position));
    }

    static Vector3 Lying(Vector3 landing) => landing - Vector3.UnitY * LyingDepth;

    static void Look(Quaternion view)
    {
        if (!Hero.isDead) Eye.LocalRotation = view;
    }

    IEnumerator Fall(Vector3 landing)
    {
        isFall = true;
        landing = HeroPlacement.OnGround(landing, SearchRadius) ?? landing;
        var direction = (landing - Hero.Owner.Position).Flat;
        var level = direction == Vector3.Zero
            ? Quaternion.FromEuler(0, Eye.LocalEuler.Y, 0)
            : Quaternion.FromEuler(0, direction.Yaw - Hero.Owner.Euler.Y, 0);
        yield return Fly(landing, level);
        yield return Rise(landing, level);
        isFall = false;
        if (!Hero.isDead) GameWeapon.Current?.GetUp();
    }

    IEnumerator Fly(Vector3 landing, Quaternion level)
    {
        var start = Hero.Owner.Position;
        Quaternion before = Eye.LocalRotation, up = level * Upwards, down = level * Downwards;
        float seconds = Rng.Gameplay.Range(MinSeconds, MaxSeconds);
        var pull = Vector3.UnitY * Gravity / 2;
        var speed = (Lying(landing) - start) / seconds - pull * seconds;
        for (float time = 0; time < seconds;)
        {
            yield return null;
            time = Math.Min(time + Time.Delta, seconds);
            Hero.Owner.Position = start + speed * time + pull * time * time;
            float tilted = time / seconds / MiddleTimePercent;
            float lowered = (time / seconds - MiddleTimePercent) / (1 - MiddleTimePercent);
            Look(tilted < 1
                ? AbsTween.SLerp(before, up, curve.Evaluate(tilted))
                : AbsTween.SLerp(up, down, Math.Min(1, 2 * slowUpCurve.Evaluate(lowered))));
        }
    }

    IEnumerator Rise(Vector3 landing, Quaternion level)
    {
        for (float risen = 0; risen < 1;)
        {
            yield return null;
            // The death camera needs a body that stands on the ground.
            risen = Hero.isDead ? 1 : Math.Min(1, risen + Time.Delta / RiseSeconds);
            Hero.Owner.Position = Vector3.Lerp(Lying(landing), landing, risen);
            Look(AbsTween.SLerp(level * Downwards, level, risen));
        }
    }
}

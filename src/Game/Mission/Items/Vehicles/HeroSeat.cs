namespace Linxi.Game;

/// <summary>The hero's place in a vehicle. He rides along with it, and looks and shoots where he likes.</summary>
public sealed class HeroSeat : Component
{
    const float FadeSeconds = 0.8f;

    /// <summary>The rotor or other part that would block the hero's view from this seat.</summary>
    public SceneObject? hidden;

    /// <summary>The seat on which the hero sits, if any.</summary>
    public static HeroSeat? Taken => HeroController.INSTANCE?.Owner.Parent?.Get<HeroSeat>();

    static HeroController Hero => HeroController.INSTANCE!;
    static GameCameraController Rig => GameCameraController.INSTANCE!;

    /// <param name="seconds">The duration of climbing in; 0 seats the hero at once.</param>
    public void Take(float seconds = 0)
    {
        Hero.agent.On = false;
        Hero.Owner.SetParent(Owner, keepWorldPose: seconds > 0);
        hidden?.Active = false;
        if (seconds > 0) ClimbIn(seconds);
        else
        {
            (Hero.Owner.LocalPosition, Hero.Owner.LocalRotation) = (Vector3.Zero, Quaternion.Identity);
            Rig.mainCameraTrans.LocalRotation = Quaternion.Identity;
        }
    }

    /// <summary>
    /// Takes the hero off his seat, if he has one, before he is placed elsewhere. The view fades in from black.
    /// </summary>
    public static void Leave()
    {
        if (Taken is not { } seat) return;
        seat.hidden?.Active = true;
        // The hero may still be climbing in.
        Hero.Owner.Get<TweenPosition>()?.On = false;
        Hero.Owner.Get<TweenRotation>()?.On = false;
        Hero.Owner.SetParent(null, keepWorldPose: true);
        Hero.Owner.Rotation = Quaternion.LookRotation(Hero.Owner.Forward.Flat);
        GameMenu.INSTANCE?.colorFlash.FlashToForced(Color.Black, FadeSeconds);
        Rig.mainCameraTrans.LocalRotation = Quaternion.Identity;
    }

    // The hero must not be destroyed with the vehicle.
    protected override void Disabled()
    {
        if (Taken != this) return;
        Leave();
        Hero.agent.On = Hero.IsPlaying;
    }

    static void ClimbIn(float seconds)
    {
        foreach (UITweener climb in new UITweener[]
            { TweenPosition.Begin(Hero.Owner, seconds, Vector3.Zero), TweenRotation.Begin(Hero.Owner, seconds, Vector3.Zero) })
        {
            climb.method = UITweener.Method.EaseInOut;
            climb.ignoreTimeScale = false;
        }
        Rig.TurnTo(Vector3.Zero, seconds);
    }
}

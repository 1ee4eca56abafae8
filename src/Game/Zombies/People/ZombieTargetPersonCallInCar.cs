/*
 * Calls for help at random intervals, more often once hurt, and lets the car show the damage.
 * ProcessState runs the countdown to the next call, while TakeBlow shakes the car and swaps the
 * doors at the first wound. Death fails the mission at once.
 */
namespace Linxi.Game;

/// <summary>A person trapped in a car, which is damaged along with him. Parameters: health.</summary>
public sealed class ZombieTargetPersonCallInCar : ProtectedPerson
{
    const float FirstCall = 10, FirstHurtCall = 8 + 3;

    static readonly FloatRange CallInterval = new(5, 11), HurtCallInterval = new(4, 9);
    static readonly string[] Calls = ["person_help", "person_save"], HurtCalls = ["person_help", "person_fight"];

    /// <summary>The intact door, and the broken one that replaces it when half of the health is gone.</summary>
    public SceneObject door1Obj, door2Obj;
    public UITweener? doorAnim;
    public ParticleSystem partSys;
    public GameCommonShakeRot shakeRot;

    float untilCall = FirstCall;

    protected override void ProcessState()
    {
        untilCall -= Time.Delta;
        if (untilCall > 0) return;
        untilCall = (isHurt ? HurtCallInterval : CallInterval).Pick(Rng.Gameplay);
        anim.CrossFade("CALL", 0.15f);
        Say(Rng.Gameplay.Pick(isHurt ? HurtCalls : Calls));
    }

    protected override void TakeBlow(bool isFirstWound)
    {
        // The caller has already set isHurt for this blow, so the first wound must be tested
        // before the branches for later blows.
        if (isFirstWound)
        {
            door1Obj.Active = false;
            door2Obj.Active = true;
            Shake(new(-2, 0, -15), shards: 50);
            // Say replaces an open bubble, so a call that was nearly due would cut the remark
            // below short; this puts it off by 11 seconds.
            untilCall = FirstHurtCall;
            Say("person_regret");
        }
        else if (isHurt && Rng.Gameplay.Value > 0.55f) Shake(new(-0.75f, 0, -3.5f), shards: 20);
        else if (!isHurt && Rng.Gameplay.Value > 0.75f) Shake(new(-0.5f, 0, -2), shards: 10);
    }

    protected override void PlayDieAnim()
    {
        doorAnim?.Play(true);
        Shake(new(-2, 0, -30), shards: 50);
        anim.CrossFade("SCARE", 0.05f);
        HeroController.INSTANCE?.MissionFailed();
    }

    void Shake(Vector3 force, int shards)
    {
        partSys.Emit(shards);
        shakeRot.AddForce(force);
    }
}

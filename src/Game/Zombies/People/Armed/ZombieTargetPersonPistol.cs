namespace Linxi.Game;

/// <summary>An armed person with a pistol. Badly hurt, she goes on in a stoop, more slowly and less surely.</summary>
public sealed class ZombieTargetPersonPistol : ArmedPerson
{
    public const int STATE_HURT = 2;

    const float HurtDuration = 3, FirstHurtInterval = 1.5f;

    ShootingStance upright = ShootingStance.Upright with { Interval = new(0.8f, 1.2f) };
    ShootingStance bent = ShootingStance.Bent with { Interval = new(1.25f, 2) };

    public ZombieTargetPersonPistol()
    {
        shootDmg = 5;
        shootInterval = 1.5f;
    }

    protected override ShootingStance Stance => isHurt ? bent : upright;
    protected override string ShotSound => "Gun/fire_pistol";

    // She cannot die in the tutorial, which has to go on.
    public override void Hit(float dmg) => base.Hit(Constants.isTutorial ? Math.Min(dmg, blood - 1) : dmg);

    protected override void SetShootInterval(float seconds)
    {
        base.SetShootInterval(seconds);
        upright = upright with { Interval = new(seconds - 0.2f, seconds + 0.2f) };
        bent = bent with { Interval = new(seconds + 0.3f, seconds + 1) };
    }

    protected override void ProcessState()
    {
        if (state != STATE_HURT) base.ProcessState();
        else if ((timer += Time.Delta) >= HurtDuration) Enter(STATE_IDLE);
    }

    protected override void TakeBlow(bool isFirstWound)
    {
        base.TakeBlow(isFirstWound);
        if (!isFirstWound) return;
        anim.CrossFade("ATTACKED", 0.05f);
        anim.SetBool("IsHurt", true);
        shootInterval = FirstHurtInterval;
        Enter(STATE_HURT);
    }
}

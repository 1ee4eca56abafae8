namespace Linxi.Game;

/// <summary>A faller that lands on its feet and walks on.</summary>
public sealed class ZombieFall : ZombieFaller
{
    public override string StateMachine => "CommonFall1";

    protected override void Land()
    {
        anim.SetBool("Stand", true);
        anim.CrossFade("Land", 0.05f);
    }

    protected override void PlayDieAnim() => PlayDeath(DefaultDeathState);
}

namespace Linxi.Game;

/// <summary>A target that an arrow points out at first.</summary>
public sealed class ZombieTargetPerson : ZombieTarget
{
    public SceneObject arrow;

    public void ArrowFadeEnd() => arrow.Active = false;

    protected override void ShowBlow()
    {
        base.ShowBlow();
        Owner.Get<Animator>()?.CrossFade(blood > 0 ? "ATTACKED" : "DIE", 0.1f);
    }
}

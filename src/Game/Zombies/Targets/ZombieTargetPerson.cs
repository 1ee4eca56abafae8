namespace Linxi.Game;

/// <summary>A person to protect, marked by an arrow at first.</summary>
public sealed class ZombieTargetPerson : ZombieTarget
{
    public SceneObject arrow;

    public void ArrowFadeEnd() => arrow.Active = false;

    protected override void PlayHitFeedback()
    {
        base.PlayHitFeedback();
        Owner.Get<Animator>()?.CrossFade(blood > 0 ? "ATTACKED" : "DIE", 0.1f);
    }
}

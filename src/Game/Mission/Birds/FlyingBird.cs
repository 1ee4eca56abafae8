namespace Linxi.Game;

/// <summary>A bird that shots scare but don't hurt.</summary>
public abstract class FlyingBird : GameItemInteractive
{
    protected const string Idle = "CrowIdle", Flap = "CrowFlap", Soar = "CrowSoar";

    /// <summary>The sound that the bird makes.</summary>
    public string call = "Effect/crow_caw";

    public ClipPlayer anim;
    public Collider collider;

    protected float speed { get; set; }

    public void Call() => AudioManager.INSTANCE.PlayAt(call, Owner.Position);

    /// <summary>Flies straight ahead, while turning towards a direction by a fraction of the angle.</summary>
    protected void FlyTowards(Vector3 direction, float turn)
    {
        Owner.Position += Owner.Forward * speed * Time.Delta;
        Owner.Rotation = AbsTween.SLerp(Owner.Rotation, Quaternion.LookRotation(direction), turn);
    }

    protected void PlayTakeOff()
    {
        AudioManager.INSTANCE.PlayAt("Effect/crow_wings", Owner.Position);
        Call();
    }
}

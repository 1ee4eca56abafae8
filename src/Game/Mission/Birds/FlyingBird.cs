namespace Linxi.Game;

/// <summary>A crow that shots scare but don't hurt.</summary>
public abstract class FlyingBird : GameItemInteractive
{
    protected const string Idle = "CrowIdle", Flap = "CrowFlap", Soar = "CrowSoar";
    internal const string Caw = "Effect/crow_caw";

    public ClipPlayer anim;
    public Collider collider;

    protected float speed { get; set; }

    /// <summary>Flies on in its present direction and turns towards the goal by a share of the angle.</summary>
    protected void FlyTowards(Vector3 way, float turn)
    {
        Owner.Position += Owner.Forward * speed * Time.Delta;
        Owner.Rotation = AbsTween.SLerp(Owner.Rotation, Quaternion.LookRotation(way), turn);
    }

    protected void PlayTakeOff()
    {
        AudioManager.INSTANCE.PlayAt("Effect/crow_wings", Owner.Position);
        AudioManager.INSTANCE.PlayAt(Caw, Owner.Position);
    }
}

namespace Linxi.Game;

/// <summary>Something that a boss does for a node of his graph. However it ends, it takes back what it has switched on.</summary>
public abstract class BossAct
{
    public virtual void Begin() { }

    public abstract void Step();

    /// <summary>A hit has taken this much: in points, and as a fraction of all his health.</summary>
    public virtual void NoteLoss(float points, float fraction) { }

    /// <summary>A blow has landed.</summary>
    public virtual void Landed() { }

    public virtual void Leave() { }
}

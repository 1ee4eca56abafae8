namespace Linxi.Game;

/// <summary>An action that a boss performs for a node of his graph. However it ends, it undoes what it has switched on.</summary>
public abstract class BossAct
{
    public virtual void Begin() { }

    public abstract void Step();

    /// <summary>Whether the act can end now, once the boss has lost all the health that he can lose in it.</summary>
    public virtual bool CanBreakOff => true;

    /// <summary>Called when a hit has taken health, in points and as a fraction of the boss's full health.</summary>
    public virtual void NoteLoss(float points, float fraction) { }

    /// <summary>Called when a blow has landed.</summary>
    public virtual void Landed() { }

    public virtual void Leave() { }
}

namespace Linxi.Game;

/// <summary>A person on the way somewhere. The agent steers, and the root motion of the walking states moves the body.</summary>
public abstract class WalkingPerson : ProtectedPerson
{
    const float ArriveDistance = 1, UnreachedDistance = 3, Acc = 1;

    /// <summary>The maximum of the animator's "Speed"; the units per second depend on the clip.</summary>
    public float desireSpeed = 1;

    Vector3? goal;

    public NavAgent agent => field ??= Owner.Require<NavAgent>();

    protected float currentSpeed
    {
        get;
        set => anim.SetFloat("Speed", field = value);
    }

    /// <summary>Walks on to the destination. Returns true on arrival.</summary>
    protected bool Walk(Vector3 destination)
    {
        if (agent.Stopped || goal != destination) SetOut(destination);
        if (Vector3.Distance(Owner.Position, destination) < ArriveDistance || IsAtEndOfPath(destination))
        {
            Stop();
            return true;
        }
        currentSpeed = Math.Min(currentSpeed + Acc * Time.Delta, desireSpeed);
        return false;
    }

    protected void Stop()
    {
        agent.Stopped = true;
        currentSpeed = 0;
    }

    protected void Enter(int newState, string animationState, float fade)
    {
        state = newState;
        timer = 0;
        anim.CrossFade(animationState, fade);
    }

    protected override void PlayDieAnim()
    {
        agent.Stopped = true;
        base.PlayDieAnim();
    }

    void SetOut(Vector3 destination)
    {
        goal = destination;
        agent.Destination = destination;
    }

    // Waiting for a way that never opens would keep the mission from ending.
    bool IsAtEndOfPath(Vector3 destination)
    {
        if (agent.HasPath || !agent.IsOnSurface) return false;
        if (Vector3.Distance(Owner.Position, destination) > UnreachedDistance)
            Log.Warning($"{Owner.Name} cannot reach {destination}, and stops at {Owner.Position}");
        return true;
    }
}

namespace Linxi.Game;

/// <summary>
/// The base of nodes that can wait for the hero to come near. A graph ends when only such nodes are left, whether or not he has
/// come.
/// </summary>
public abstract class TriggerNode : LogicNode
{
    enum TRIGGER_STATE { NO_TRIGGER, TRIGGERING, TRIGGERED }

    /// <summary>It waits for the hero; otherwise it acts at once.</summary>
    public bool isTrigger;

    public Vector3 triggerPosition;

    /// <summary>He enters within the first distance, and leaves beyond the second.</summary>
    public float triggerRadius = 10, triggerExitRadius = 20;

    /// <summary>The least seconds of game time between two entries.</summary>
    public float triggerInterval = 20;

    TRIGGER_STATE triggerState;
    double lastTriggerTime = double.NegativeInfinity;
    bool isTestDue;

    /// <summary>He hasn't come yet.</summary>
    public bool IsLyingInWait => isTrigger && triggerState == TRIGGER_STATE.NO_TRIGGER;

    float TriggerDistance => Vector3.Distance(triggerPosition, Hero.Owner.Position);

    /// <summary>To be called in each step: looks for him in every second one.</summary>
    protected void TriggerUpdate()
    {
        if (triggerState == TRIGGER_STATE.TRIGGERING)
        {
            if (TriggerDistance >= triggerExitRadius) triggerState = TRIGGER_STATE.TRIGGERED;
            return;
        }
        isTestDue = !isTestDue;
        if (isTestDue || TriggerDistance > triggerRadius || Time.Now - lastTriggerTime <= triggerInterval) return;
        triggerState = TRIGGER_STATE.TRIGGERING;
        lastTriggerTime = Time.Now;
        OnTriggerEnter();
    }

    protected abstract void OnTriggerEnter();
}

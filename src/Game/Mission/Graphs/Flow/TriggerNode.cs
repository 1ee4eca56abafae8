namespace Linxi.Game;

/// <summary>
/// The base of nodes that can wait for the hero to come near. A graph ends when only such nodes are left, whether or not he has
/// come.
/// </summary>
public abstract class TriggerNode : LogicNode
{
    enum TRIGGER_STATE { NO_TRIGGER, TRIGGERING, TRIGGERED }

    /// <summary>Whether the node waits for the hero, instead of acting at once.</summary>
    public bool isTrigger;

    public Vector3 triggerPosition;

    /// <summary>The hero enters the trigger within the first distance, and leaves it beyond the second.</summary>
    public float triggerRadius = 10, triggerExitRadius = 20;

    /// <summary>The minimum game time between two entries, in seconds.</summary>
    public float triggerInterval = 20;

    TRIGGER_STATE triggerState;
    double lastTriggerTime = double.NegativeInfinity;
    bool isTestDue;

    /// <summary>Whether the hero hasn't entered the trigger yet.</summary>
    public bool IsLyingInWait => isTrigger && triggerState == TRIGGER_STATE.NO_TRIGGER;

    float TriggerDistance => Vector3.Distance(triggerPosition, Hero.Owner.Position);

    /// <summary>Looks for the hero in every second step. Must be called in each.</summary>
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

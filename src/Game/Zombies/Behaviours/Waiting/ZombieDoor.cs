namespace Linxi.Game;

/// <summary>A zombie that stands still until its door opens, walks slowly towards the hero for a moment, then runs.</summary>
public sealed class ZombieDoor : ZombieAbs
{
    public const int STATE_DOOR = 10, STATE_DOOR_ROT = 11;

    const float SlowAnimationSpeed = 0.35f;

    float warnDelay;

    public override bool IsWaiting => state == STATE_DOOR;
    public override bool ComesWalking => false;

    /// <summary>Wakes the zombies behind all doors, since a door doesn't know which ones stand behind it.</summary>
    public static void WakeAll() => Scene.All<ZombieDoor>().ForEach(zombie => zombie.WakeUp());

    public override void WakeUp()
    {
        if (state != STATE_DOOR || isDead) return;
        state = STATE_DOOR_ROT;
        timer = 0;
        anim.Speed = SlowAnimationSpeed;
    }

    protected override void SetProp()
    {
        SetStateMachine();
        desireSpeed = RandomRunSpeed();
        warnDelay = Rng.Gameplay.Range(1f, 4f);
        state = STATE_DOOR;
    }

    protected override void ProcessState()
    {
        if (state == STATE_DOOR_ROT) ProcessDoorRot();
        else base.ProcessState();
    }

    void ProcessDoorRot()
    {
        timer += Time.Delta;
        if (timer < warnDelay)
        {
            currentSpeed = 1;
            SetAgentDestination(Hero.Position);
            return;
        }
        state = STATE_MOVE;
        anim.Speed = 1;
        AudioManager.INSTANCE.PlayAt("Zombie/born" + TypeSuffix(typeName), Owner.Position);
    }
}

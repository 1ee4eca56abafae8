namespace Linxi.Game;

/// <summary>Stands still until its door opens, edges out towards the hero for a moment, then runs.</summary>
public sealed class ZombieDoor : ZombieAbs
{
    public const int STATE_DOOR = 10, STATE_DOOR_ROT = 11;

    float warnDelay;

    public override bool IsWaiting => state == STATE_DOOR;

    /// <summary>Some door has opened: all who wait behind one come out.</summary>
    public static void WakeAll() => Scene.All<ZombieDoor>().ForEach(zombie => zombie.WakeUp());

    public override void WakeUp()
    {
        if (state != STATE_DOOR || isDead) return;
        (state, timer) = (STATE_DOOR_ROT, 0);
        anim.Speed = 0.35f;
    }

    protected override void SetProp()
    {
        Equip(MachineOfType());
        desireSpeed = RunningPace();
        warnDelay = Rng.Play.Range(1f, 4f);
        state = STATE_DOOR;
    }

    protected override void ProcessState()
    {
        if (state == STATE_DOOR_ROT) EdgeOut();
        else base.ProcessState();
    }

    void EdgeOut()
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

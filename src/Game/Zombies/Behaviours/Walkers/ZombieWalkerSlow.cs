namespace Linxi.Game;

/// <summary>
/// The basic zombie: it walks to its goal from its first step. The other walkers differ in state machine and speed.
/// </summary>
public class ZombieWalkerSlow : ZombieAbs
{
    public override string StateMachine => "Common1";

    protected override void SetProp() => SetStateMachine();
}

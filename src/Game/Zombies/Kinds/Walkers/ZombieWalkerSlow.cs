namespace Linxi.Game;

/// <summary>
/// The plain zombie: it shambles after its goal from its first step. The other walkers differ in machine and pace.
/// </summary>
public class ZombieWalkerSlow : ZombieAbs
{
    protected virtual string Machine => "Common1";

    protected override void SetProp() => Equip(Machine);
}

/*
 * Gives a boss's rock its hit flash and the scatter of its pieces.
 */
namespace Linxi.Game;

public sealed class GameItemBossRock : GameItemBossPieces
{
    protected override Color HitFlash => new(0.35f, 0.75f, 0, 0.35f);
    protected override float Speed => 10;
    protected override int Torque => 10;

    /// <summary>
    /// The sum isn't normalized: its length of about 4.1 to 5 multiplies Speed, giving 41 to 50
    /// units per second.
    /// </summary>
    protected override Vector3 DirectionOf(SceneObject piece, Vector3 toHero) =>
        Quaternion.FromEuler(0, Rng.Gameplay.Range(-90, 90), 0).Rotate(toHero) + 4 * toHero;
}

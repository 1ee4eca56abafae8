namespace Linxi.Game;

/// <summary>A fire hose whose halves, "up" and "down", part to both sides.</summary>
public sealed class GameItemBossFireHose : GameItemBossPieces
{
    protected override float Speed => 50;
    protected override int Torque => 100;

    protected override Vector3 DirectionOf(SceneObject piece, Vector3 toHero)
    {
        var side = Quaternion.FromEuler(0, piece.Name == "down" ? 90 : -90, 0).Rotate(toHero);
        return (side + 4 * toHero).Normalized;
    }
}

namespace Linxi.Game;

/// <summary>Frees the scripted paths around it. No level has such paths yet, so it only lets its event go on.</summary>
public sealed class GameItemRemoveObstacle : StgPrefabAbs
{
    public override void Show() => EndAndVanish();
}

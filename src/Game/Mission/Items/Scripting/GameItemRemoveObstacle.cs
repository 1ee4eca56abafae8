namespace Linxi.Game;

/// <summary>Unblocks the scripted paths around it. No level has such paths yet, so it only finishes its event.</summary>
public sealed class GameItemRemoveObstacle : StgPrefabAbs
{
    public override void Show() => FinishAndDestroy();
}

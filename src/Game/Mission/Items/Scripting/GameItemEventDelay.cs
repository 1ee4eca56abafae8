namespace Linxi.Game;

/// <summary>Delays the next event. Parameters: seconds of game time.</summary>
public sealed class GameItemEventDelay : StgPrefabAbs
{
    public float delay = 1;

    float timer;

    public override void Show() => Parameters.Read(ref delay);

    protected override void Step()
    {
        if ((timer += Time.Delta) >= delay) FinishAndDestroy();
    }
}

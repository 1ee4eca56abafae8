namespace Linxi.Game;

/// <summary>A pause in the script. Text: seconds of game time.</summary>
public sealed class GameItemEventDelay : StgPrefabAbs
{
    public float delay = 1;

    float timer;

    public override void Show() => Fields.Read(ref delay);

    protected override void Step()
    {
        if ((timer += Time.Delta) >= delay) EndAndVanish();
    }
}

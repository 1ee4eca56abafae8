namespace Linxi.Game;

/// <summary>Toggles a light at set intervals, for a broken street light or the beacon of a police car.</summary>
public sealed class Blinker : Component
{
    public SceneObject lamp;

    /// <summary>Seconds between toggles, repeated in order.</summary>
    public float[] intervals = [1];

    int index;
    float timer;

    protected override void Step()
    {
        if ((timer += Time.Delta) < intervals[index]) return;
        timer -= intervals[index];
        index = (index + 1) % intervals.Length;
        lamp.Active = !lamp.Active;
    }
}

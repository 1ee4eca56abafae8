namespace Linxi.Game;

/// <summary>Switches a lamp on and off in a rhythm: a dying street light, the beacon of a police car.</summary>
public sealed class Blinker : Component
{
    public SceneObject lamp;

    /// <summary>Seconds from one switch to the next, used in turn.</summary>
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

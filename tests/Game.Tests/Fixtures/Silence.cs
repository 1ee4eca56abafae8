namespace Linxi.Game.Tests;

/// <summary>Silent clips of a known length, for tests that time or count sounds.</summary>
static class Silence
{
    const int Rate = 1000;

    public static void StandIn(float seconds, params string[] names)
    {
        foreach (string name in names)
            ClipManager.AddClip(name, new AudioClip(name, channels: 1, Rate, frames: (long)(seconds * Rate), _ => { }));
    }
}

namespace Linxi.Game.Tests;

/// <summary>Sounds of a known length, for tests that time or count what is heard.</summary>
static class Silence
{
    const int Rate = 1000;

    public static void StandIn(float seconds, params string[] names)
    {
        foreach (string name in names)
            ClipManager.AddClip(name, new SoundClip(name, channels: 1, Rate, frames: (long)(seconds * Rate), () => []));
    }
}

/*
 * Counts down a random pause of 9 to 26 seconds, strikes and draws the next; a direct call of
 * Strike leaves that countdown alone.
 */
namespace Linxi.Game;

/// <summary>Lightning now and then. The farther away it strikes, the later and softer is its thunder.</summary>
public sealed class Thunderstorm : Component
{
    const float MinPause = 9, MaxPause = 26;
    const float MinDelay = 0.4f, MaxDelay = 3, FarVolume = 0.35f;

    float untilNext;

    public static void Strike()
    {
        GameMenu.INSTANCE?.lightningFlash.Show();
        // One random number sets both delay and volume: 0.5 gives thunder after 1.7 seconds at
        // volume 0.675.
        float distance = Rng.Cosmetic.Value;
        AudioManager.INSTANCE.PlayDelay(
            "Ambient/thunder", float.Lerp(MinDelay, MaxDelay, distance), volume: float.Lerp(1, FarVolume, distance));
    }

    protected override void Started() => WaitForNext();

    protected override void Step()
    {
        if ((untilNext -= Time.Delta) > 0) return;
        Strike();
        WaitForNext();
    }

    void WaitForNext() => untilNext = Rng.Cosmetic.Range(MinPause, MaxPause);
}

namespace Linxi.Game;

/// <summary>Plays one bloom curve at a time, on real time.</summary>
public sealed class BloomPlayer
{
    BloomCurve? targetCurve;
    int currentIndex;
    float timeCount;

    public bool isUpdate => targetCurve != null;

    /// <summary>The current state of the glow.</summary>
    public BloomItem Current { get; private set; }

    public void PlayCurve(BloomCurve curve)
    {
        (targetCurve, currentIndex, timeCount) = (curve, 1, 0);
        Current = curve.bloomItems[0];
    }

    /// <summary>Advances the curve, past one key frame at most, so that none is skipped.</summary>
    public void Update(float deltaTime)
    {
        if (targetCurve is not { bloomItems: var items }) return;
        timeCount += deltaTime;
        Current = BloomItem.Lerp(items[currentIndex - 1], items[currentIndex], timeCount);
        if (timeCount < items[currentIndex].frameTime) return;
        if (++currentIndex == items.Length) targetCurve = null;
    }
}

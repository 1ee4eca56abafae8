namespace Linxi.Game;

/// <summary>A fountain of icons that runs by itself: one after the other, then a pause.</summary>
public sealed class GoldBoomEffectFreeGold : Component
{
    const float Interval = 0.25f;

    public SpinningIcon fbsampleTrans;
    public float bigInterval = 8;
    public int total = 15;

    int count;
    float timer;

    protected override void Step()
    {
        timer += Time.RealDelta;
        if (timer < (count < total ? Interval : bigInterval)) return;
        timer = 0;
        if (count == total)
        {
            count = 0;
            return;
        }
        count++;
        var icon = fbsampleTrans.Owner.Copy(Owner);
        icon.LocalPosition = new(Rng.Cosmetic.Range(-50f, 50), Rng.Cosmetic.Range(100f, 200), 0);
        icon.Active = true;
    }
}

/*
 * Plays bloom curves on one glow object, which is created when first needed and then only switched
 * on and off. PlayBloom starts a curve and applies its values at once; UpdateBloom, run from Step,
 * advances it on real time and switches the glow off when the curve ends.
 */
namespace Linxi.Game;

public sealed partial class ScreenEffect
{
    public List<BloomCurve> bloomsList = [];

    readonly BloomPlayer bloomPlayer = new();
    CGlowScript? glow;

    public bool isBloomEnabled => glow is { On: true };

    public void PlayBloom(string name) => PlayBloom(bloomsList.FindIndex(curve => curve.name == name));

    public void PlayBloom(int index)
    {
        if (quality == ScreenQuality.NOMESH || index < 0 || index >= bloomsList.Count) return;
        bloomPlayer.PlayCurve(bloomsList[index]);
        EnableBloom();
        glow!.Set(bloomPlayer.Current);
    }

    public void EnableBloom()
    {
        if (quality == ScreenQuality.NOMESH) return;
        glow ??= new SceneObject("Glow", Owner).Add(new CGlowScript { Image = dynamicResolution.Target });
        glow.On = true;
    }

    public void DisableBloom() => glow?.On = false;

    void UpdateBloom()
    {
        // A glow enabled without a running curve stays on until DisableBloom.
        if (!isBloomEnabled || !bloomPlayer.isUpdate) return;
        bloomPlayer.Update(Time.RealDelta);
        glow!.Set(bloomPlayer.Current);
        if (!bloomPlayer.isUpdate) DisableBloom();
    }
}

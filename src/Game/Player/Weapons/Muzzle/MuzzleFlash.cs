namespace Linxi.Game;

/// <summary>The muzzle flash: a quad that each shot shows at a random roll, and that fades on real time.</summary>
public class MuzzleFlash : RealTimeScale
{
    const float RollSpeed = 200;

    /// <summary>Loss of intensity per second.</summary>
    public float fadeSpeed = 15;

    Renderer? quad;
    float intensity, roll;
    Quaternion? barrelRotation;

    Renderer? Quad => quad ??= Owner.GetBelow<Renderer>();

    public virtual void SetFire()
    {
        roll = Rng.Cosmetic.Range(0f, 360);
        SetIntensity(Rng.Cosmetic.Range(0.8f, 1.2f));
    }

    public virtual void Hide() => SetIntensity(0);

    protected override void Created() => Hide();

    protected override void Step()
    {
        float seconds = UpdateRealTimeDelta();
        if (intensity <= 0) return;
        roll += RollSpeed * Time.Delta;
        SetIntensity(intensity - seconds * fadeSpeed);
    }

    void SetIntensity(float value)
    {
        intensity = value;
        Quad?.On = intensity > 0;
        if (intensity <= 0) return;
        barrelRotation ??= Owner.LocalRotation;
        Owner.LocalRotation = barrelRotation.Value * Quaternion.FromEuler(0, 0, roll);
        Quad?.Material.SetColor("_TintColor", new Color(1.2f * intensity, 1.2f * intensity, intensity, 1));
    }
}

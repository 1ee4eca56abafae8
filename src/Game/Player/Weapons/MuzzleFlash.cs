namespace Linxi.Game;

/// <summary>The flame at the muzzle: a card that each shot lights at a new angle, and that fades on real time.</summary>
public class MuzzleFlash : RealTimeScale
{
    /// <summary>Intensity lost in a second.</summary>
    public float fadeSpeed = 15;

    Renderer? card;
    float intensity, roll;
    Quaternion? downTheBarrel;

    Renderer? Card => card ??= Owner.GetBelow<Renderer>();

    public virtual void SetFire()
    {
        roll = Rng.Looks.Range(0f, 360);
        Burn(Rng.Looks.Range(0.8f, 1.2f));
    }

    public virtual void Hide() => Burn(0);

    protected override void Created() => Hide();

    protected override void Step()
    {
        float seconds = UpdateRealTimeDelta();
        if (intensity <= 0) return;
        roll += 200 * Time.Delta;
        Burn(intensity - seconds * fadeSpeed);
    }

    void Burn(float strength)
    {
        intensity = strength;
        Card?.On = intensity > 0;
        if (intensity <= 0) return;
        downTheBarrel ??= Owner.LocalRotation;
        Owner.LocalRotation = downTheBarrel.Value * Quaternion.FromEuler(0, 0, roll);
        Card?.Material.SetColor("_TintColor", new Color(1.2f * intensity, 1.2f * intensity, intensity, 1));
    }
}

namespace Linxi.Game;

/// <summary>Two crossing layers of heat waves, and dust that rolls in from the edges.</summary>
public sealed class BossBombScreenEffect(Material material) : AbsEffect(CEffect.BossBomb, material)
{
    const string Amp = "_Amp";

    // The strength of the waves, and of the dust.
    static readonly Vector4 Full = new(0.03f, 0.4f, 0, 0);

    static readonly Color Ash = new(0.3f, 0.31f, 0.33f);

    Vector4 amp;

    public override IEnumerable<(string Name, Action Run)> DebugActions => [.. base.DebugActions, ("Ash", () => SetColor(Ash))];

    public void SetColor(Color dust) => mat.SetColor("_BaseColor", dust);

    public override void OnStart() => mat.SetVector(Amp, amp = Vector4.Zero);

    public override void Update(float deltaTime, float timeSinceLoad)
    {
        float time = Time.InScene;
        mat.SetVector("_Offsets", new(0.8f * time, -time, -0.8f * time, -time));
        amp = Vector4.Min(amp + Full * deltaTime * subEnterTimeScale, Full);
        mat.SetVector(Amp, amp);
    }

    public override void OnFadeOutUpdate(float t) => mat.SetVector(Amp, amp * (1 - t));
}

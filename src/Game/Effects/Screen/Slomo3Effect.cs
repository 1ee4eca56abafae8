namespace Linxi.Game;

/// <summary>The cold pulse of an injection: three quickening beats, then a steady throb.</summary>
public sealed class Slomo3Effect(Material material, EffectStack stack) : AbsEffect(CEffect.Slomo3, material)
{
    const string Command = "_Command";
    const int LastBeat = 2;
    const float MaxBeatDuration = 0.9f, OutOfSight = 19;

    readonly Curve frequence = CCurveManager.GetCurve("fx_slomo_time");
    readonly Curve commandXCurve = CCurveManager.GetCurve("fx_in");
    readonly Curve commandYCurve = CCurveManager.GetCurve("fx_slomo_color");
    readonly Curve commandZCurve = CCurveManager.GetCurve("fx_slomo_blur");
    readonly Curve beatCurve = CCurveManager.GetCurve("fx_slomo_beat");
    readonly Curve beat1Curve = CCurveManager.GetCurve("fx_slomo_beat1");
    readonly Curve color1Curve = CCurveManager.GetCurve("fx_slomo_color1");

    // The radius of the pulse's ring, tint, blur, and 1 once the beats are over.
    Vector4 command, fadesFrom;
    int currentBeat;
    float currentTime, pulseTime, progress;

    // Coming back from under another effect, it doesn't beat itself in again.
    public override void OnStart()
    {
        (currentBeat, currentTime, pulseTime, progress) = (0, 0, 0, 0);
        (state, command.W) = stack.stackPush ? (EffectState.Showing, 0) : (EffectState.Show, 1);
    }

    public override void Update(float deltaTime, float timeSinceLoad)
    {
        currentTime += deltaTime;
        if (state == EffectState.Showing) Beat();
        else Throb(deltaTime);
        mat.SetVector(Command, command);
        mat.SetFloat("_PTime", timeSinceLoad);
    }

    public override void OnFadeOutStart() => fadesFrom = command;

    public override void OnFadeOutUpdate(float t) => mat.SetVector(Command,
        new(float.Lerp(fadesFrom.X, OutOfSight, t), (1 - t) * command.Y, (1 - t) * command.Z, fadesFrom.W));

    void Beat()
    {
        progress = (float)currentBeat / LastBeat;
        float duration = frequence.Evaluate(progress) * MaxBeatDuration, share = ShareOf(duration);
        command.X = commandXCurve.Evaluate(share) * OutOfSight;
        command.Y = progress + commandYCurve.Evaluate(share);
        command.Z = commandZCurve.Evaluate(share) * 0.02f;
        if (currentTime < duration) return;
        currentTime = 0;
        if (++currentBeat > LastBeat) (state, command.W) = (EffectState.Show, 1);
    }

    void Throb(float deltaTime)
    {
        progress = Math.Min(progress + deltaTime * subEnterTimeScale, 1);
        pulseTime = pulseTime + deltaTime > 1 ? 0 : pulseTime + deltaTime;
        float duration = frequence.Evaluate(progress) * 4 * MaxBeatDuration, share = ShareOf(duration);
        command.X = beat1Curve.Evaluate(pulseTime) * OutOfSight;
        command.Y = progress * (color1Curve.Evaluate(share) * 0.6f + 1.4f);
        command.Z = beatCurve.Evaluate(share) * 0.01f * progress;
        if (currentTime > duration) currentTime = 0;
    }

    float ShareOf(float duration) => currentTime < duration ? currentTime / duration : 1;
}

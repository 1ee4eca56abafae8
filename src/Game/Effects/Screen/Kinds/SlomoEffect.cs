namespace Linxi.Game;

/// <summary>Base of the slow-motion effects: some accelerating heartbeats, and then a state that lasts.</summary>
public abstract class SlomoEffect(CEffect kind, Material material, int lastBeat, float ringRadius) : AbsEffect(kind, material)
{
    protected const float OffscreenRadius = 19;
    const string Command = "_Command";
    const float MaxBeatDuration = 0.9f, BeatBlur = 0.02f, PulseBeats = 4;

    readonly Curve frequence = CCurveManager.GetCurve("fx_slomo_time");
    readonly Curve commandXCurve = CCurveManager.GetCurve("fx_in");
    readonly Curve commandYCurve = CCurveManager.GetCurve("fx_slomo_color");
    readonly Curve commandZCurve = CCurveManager.GetCurve("fx_slomo_blur");

    /// <summary>X is the radius of the beat's ring, Y the tint and Z the blur; W is up to the effect.</summary>
    protected Vector4 command;
    protected Vector4 commandAtFade;

    /// <summary>The progress over the beats, from 0 to 1.</summary>
    protected float progress;

    int currentBeat;
    float currentTime;

    public override void OnStart()
    {
        state = EffectState.Showing;
        currentBeat = 0;
        currentTime = progress = command.W = 0;
    }

    public override void Update(float deltaTime, float timeSinceLoad)
    {
        currentTime += deltaTime;
        if (state == EffectState.Showing) Beat();
        else Last(deltaTime);
        Write(command);
        mat.SetFloat("_PTime", timeSinceLoad);
    }

    public override void OnFadeOutStart() => commandAtFade = command;

    public override void OnFadeOutUpdate(float t)
    {
        commandAtFade *= new Vector4(1, 1 - t, 1 - t, 1 - t);
        commandAtFade.X = float.Lerp(commandAtFade.X, OffscreenRadius, t);
        Write(commandAtFade);
    }

    protected void Write(Vector4 value) => mat.SetVector(Command, value);

    /// <summary>The tint within a beat.</summary>
    /// <param name="flash">Rises and falls with the beat.</param>
    protected abstract float Tint(float flash);

    /// <summary>Animates the lasting state that follows the beats.</summary>
    protected abstract void Last(float deltaTime);

    protected virtual void EndBeats() => state = EffectState.Show;

    /// <summary>The phase of a slow pulse, from 0 to 1 again and again.</summary>
    protected float PulsePhase()
    {
        float duration = frequence.Evaluate(progress) * PulseBeats * MaxBeatDuration;
        float phase = Math.Min(currentTime / duration, 1);
        if (currentTime > duration) currentTime = 0;
        return phase;
    }

    void Beat()
    {
        progress = (float)currentBeat / lastBeat;
        float duration = frequence.Evaluate(progress) * MaxBeatDuration;
        float phase = Math.Min(currentTime / duration, 1);
        command.X = commandXCurve.Evaluate(phase) * ringRadius;
        command.Y = Tint(commandYCurve.Evaluate(phase));
        command.Z = commandZCurve.Evaluate(phase) * BeatBlur;
        if (currentTime < duration) return;
        currentTime = 0;
        if (++currentBeat > lastBeat) EndBeats();
    }
}

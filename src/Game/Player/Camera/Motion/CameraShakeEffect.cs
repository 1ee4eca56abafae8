namespace Linxi.Game;

/// <summary>Camera shake along a curve, on real time but for pauses, with a strength that ramps up and decays.</summary>
public sealed class CameraShakeEffect : Component
{
    const float FadeRate = 5;

    /// <summary>The displacement over one cycle.</summary>
    public Curve ShakeCurve = Curve.Parse("0 0 6.3 | 0.25 1 | 0.75 -1 | 1 0 6.3");

    /// <summary>The seconds of one cycle.</summary>
    public float MaxTime = 0.5f;

    /// <summary>Each cycle moves by at least this fraction of the maximum displacement.</summary>
    public float minMul = 0.5f;

    /// <summary>The change of strength per second.</summary>
    public float acc = FadeRate;

    Vector3 originPos, moveTrans, MaxTrans;
    float timer, shakeMul;
    int shakeTimes, dir = 1;

    /// <summary>Replaces a running shake. The first cycle has strength 0, so it doesn't move.</summary>
    public void StartShake(float x, float y, float z, float circleTime, float acc = 1, int shakeCount = int.MaxValue)
    {
        timer = 0;
        dir = 1;
        shakeMul = 0;
        MaxTrans = new Vector3(x, y, z);
        MaxTime = circleTime;
        shakeTimes = shakeCount;
        this.acc = acc;
        moveTrans = Vector3.Zero;
        On = true;
    }

    public void StopShake(float acc = FadeRate)
    {
        dir = -1;
        this.acc = acc;
    }

    /// <summary>Makes the current position the rest position.</summary>
    public void SetOrig() => originPos = Owner.LocalPosition;

    protected override void Created()
    {
        SetOrig();
        On = shakeTimes > 0;
    }

    protected override void Step()
    {
        shakeMul = Math.Min(1, shakeMul + acc * Time.UnpausedDelta * dir);
        if (shakeMul < 0)
        {
            On = false;
            return;
        }
        timer += Time.UnpausedDelta;
        if (timer > MaxTime) NextCycle();
        Owner.LocalPosition = originPos + ShakeCurve.Evaluate(timer / MaxTime) * moveTrans;
    }

    protected override void Disabled() => Owner.LocalPosition = originPos;

    void NextCycle()
    {
        timer -= MaxTime;
        moveTrans = MaxTrans * new Vector3(RandomFactor(), RandomFactor(), RandomFactor()) * shakeMul;
        if (dir > 0 && --shakeTimes <= 0) StopShake();
    }

    // Camera shake moves the shots, so it has to be as deterministic as the mission.
    float RandomFactor() => Rng.Gameplay.Range(minMul, 1);
}

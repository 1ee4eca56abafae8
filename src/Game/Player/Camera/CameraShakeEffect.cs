namespace Linxi.Game;

/// <summary>Shakes its object along a curve, on real time, with a strength that builds up and dies away.</summary>
public sealed class CameraShakeEffect : Component
{
    const float FadeRate = 5;

    /// <summary>The displacement over one cycle.</summary>
    public Curve ShakeCurve = Curve.Parse("0 0 6.3 | 0.25 1 | 0.75 -1 | 1 0 6.3");

    /// <summary>The seconds of one cycle.</summary>
    public float MaxTime = 0.5f;

    /// <summary>Each cycle moves by at least this share of the largest displacement.</summary>
    public float minMul = 0.5f;

    /// <summary>Strength gained or lost in a second.</summary>
    public float acc = FadeRate;

    Vector3 originPos, moveTrans, MaxTrans;
    float timer, shakeMul;
    int shakeTimes, dir = 1;

    /// <summary>Replaces a running shake. The first cycle is drawn at strength 0, so it is a quiet one.</summary>
    public void StartShake(float x, float y, float z, float circleTime, float acc = 1, int shakeCount = int.MaxValue)
    {
        (timer, dir, shakeMul) = (0, 1, 0);
        (MaxTrans, MaxTime, shakeTimes) = (new Vector3(x, y, z), circleTime, shakeCount);
        this.acc = acc;
        moveTrans = Vector3.Zero;
        On = true;
    }

    public void StopShake(float acc = FadeRate)
    {
        dir = -1;
        this.acc = acc;
    }

    /// <summary>Takes the present position as the one to come back to.</summary>
    public void SetOrig() => originPos = Owner.LocalPosition;

    protected override void Created()
    {
        SetOrig();
        On = shakeTimes > 0;
    }

    protected override void Step()
    {
        shakeMul = Math.Min(1, shakeMul + acc * Time.RealDelta * dir);
        if (shakeMul < 0)
        {
            On = false;
            return;
        }
        timer += Time.RealDelta;
        if (timer > MaxTime) NextCycle();
        Owner.LocalPosition = originPos + ShakeCurve.Evaluate(timer / MaxTime) * moveTrans;
    }

    protected override void Disabled() => Owner.LocalPosition = originPos;

    void NextCycle()
    {
        timer -= MaxTime;
        moveTrans = MaxTrans * new Vector3(DrawShare(), DrawShare(), DrawShare()) * shakeMul;
        if (dir > 0 && --shakeTimes <= 0) StopShake();
    }

    // A shaken camera moves the shots, so this is the luck of the mission.
    float DrawShare() => Rng.Play.Range(minMul, 1);
}

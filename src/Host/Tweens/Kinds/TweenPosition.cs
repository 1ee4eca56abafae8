namespace Linxi.Host;

/// <summary>Moves its object in the parent's space.</summary>
public sealed class TweenPosition : ValueTween<Vector3>
{
    public float partFactor = 0.75f;

    ProgressCallback progressCallback;

    /// <summary>Called once after each <see cref="Play"/>, when <see cref="partFactor"/> of the time has passed.</summary>
    public Action? tweenPartDelegate { get; set; }

    public Vector3 position { get => Value; set => Value = value; }
    public override Vector3 Value { get => Owner.LocalPosition; set => Owner.LocalPosition = value; }

    public static TweenPosition Begin(SceneObject go, float duration, Vector3 pos) => Begin<TweenPosition>(go, duration, pos);

    public override void Play(bool forward)
    {
        base.Play(forward);
        progressCallback.Arm();
    }

    protected override Vector3 Interpolate(float factor) => from * (1 - factor) + to * factor;

    protected override void OnUpdate(float factor, bool isFinished)
    {
        base.OnUpdate(factor, isFinished);
        progressCallback.Check(tweenFactor, partFactor, tweenPartDelegate);
    }
}

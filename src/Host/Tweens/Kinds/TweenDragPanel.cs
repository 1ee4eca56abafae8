namespace Linxi.Host;

/// <summary>Slides a list sideways behind its clip window, which stays where it is.</summary>
public sealed class TweenDragPanel : FloatTween
{
    public float partFactor = 0.75f;
    public float rangeXOffset;

    ProgressCallback progressCallback;

    /// <summary>Called once after each <see cref="Play"/>, when <see cref="partFactor"/> of the time has passed.</summary>
    public Action? tweenPartDelegate { get; set; }

    public float offset { get => Value; set => Value = value; }

    public override float Value
    {
        get => Owner.LocalPosition.X;
        set
        {
            Owner.LocalPosition = Owner.LocalPosition with { X = value };
            Owner.Require<Panel>().Clip.X = rangeXOffset - value;
        }
    }

    public static TweenDragPanel Begin(SceneObject go, float duration, float pos) => Begin<TweenDragPanel>(go, duration, pos);

    public override void Play(bool forward)
    {
        base.Play(forward);
        progressCallback.Arm();
    }

    protected override void OnUpdate(float factor, bool isFinished)
    {
        base.OnUpdate(factor, isFinished);
        progressCallback.Check(tweenFactor, partFactor, tweenPartDelegate);
        Owner.Get<DraggablePanel>()?.Momentum = Vector2.Zero;
    }
}

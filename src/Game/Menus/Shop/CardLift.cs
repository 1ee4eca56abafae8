namespace Linxi.Game;

/// <summary>Raises a card while it is hovered or focused, and plays a glint across it.</summary>
public sealed class CardLift : Component
{
    const float Height = 7, Seconds = 0.15f;

    public SceneObject body;
    public TweenPosition glint;

    bool isRaised;

    Button Button => field ??= Owner.Require<Button>();

    protected override void Step()
    {
        if (isRaised == Button.IsLit) return;
        isRaised = Button.IsLit;
        TweenPosition.Begin(body, Seconds, new(0, isRaised ? Height : 0, 0)).method = UITweener.Method.EaseOut;
        if (isRaised) glint.Replay();
    }
}

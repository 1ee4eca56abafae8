namespace Linxi.Game;

/// <summary>The scene "_zombieMock": a zombie's body without behaviour, and a button for each of its animations.</summary>
public sealed class ZombieMock : Component
{
    const float FadeSeconds = 0.1f;

    public string[] animationNames = [];
    public Grid buttons;
    public SceneObject buttonTemplate;

    Vector3 start;

    public Animator anim => field ??= Owner.Require<Animator>();

    /// <summary>Plays an animation. An index beyond the list is clamped.</summary>
    public void PlayAnimation(int index)
    {
        if (animationNames.Length == 0) return;
        Owner.Position = start;
        anim.CrossFade(animationNames[Math.Clamp(index, 0, animationNames.Length - 1)], FadeSeconds);
    }

    protected override void Started()
    {
        start = Owner.Position;
        ActionButtons.Fill(buttons, buttonTemplate,
            animationNames.Select((name, index) => (name, (Action)(() => PlayAnimation(index)))));
    }
}

namespace Linxi.Game;

/// <summary>The scene "_zombieMock": a body without a will, and a button for each of its states.</summary>
public sealed class ZombieMock : Component
{
    const float FadeSeconds = 0.1f;

    public string[] animationNames = [];
    public Grid buttons;
    public SceneObject buttonTemplate;

    Vector3 start;

    public Animator anim => field ??= Owner.Require<Animator>();

    /// <summary>Past either end of the list it is the state there.</summary>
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

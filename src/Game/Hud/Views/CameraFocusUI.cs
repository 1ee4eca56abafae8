namespace Linxi.Game;

/// <summary>The caption of a <see cref="CameraFocus"/> shot, and the prompt to go on.</summary>
public sealed class CameraFocusUI : Component
{
    const float ShowSeconds = 0.4f, DismissSeconds = 0.1f;
    const int CharactersPerSecond = 500;

    public Label label;
    public TweenUIPanel alphaTween;

    /// <summary>The prompt, which is active only while it can be answered.</summary>
    public SceneObject clickToContinue;

    bool isAsking;

    public static CameraFocusUI? INSTANCE { get => field.Alive(); private set; }

    public void Show(string text)
    {
        Fade(0, 1, ShowSeconds);
        label.Owner.Get<TypewriterEffectGradient>()?.Finish();
        label.Text = text;
        label.Owner.Add(new TypewriterEffectGradient { charsPerSecond = CharactersPerSecond });
        clickToContinue.Active = false;
    }

    public void Dismiss()
    {
        clickToContinue.Active = false;
        Fade(alphaTween.Value, 0, DismissSeconds);
    }

    public void OnClickNext() => CameraFocus.INSTANCE?.OnClick();

    protected override void Created() => INSTANCE = this;

    protected override void Step()
    {
        // The key that closes the pause menu doesn't answer, too.
        bool wasAsking = isAsking;
        isAsking = clickToContinue.Active && !Time.Stopped;
        if (!wasAsking || !isAsking) return;
        if (Input.WentDown(Key.MouseLeft) || Input.WentDown(Key.Space) || Input.WentDown(Key.Enter)) OnClickNext();
    }

    void Fade(float from, float to, float seconds)
    {
        (alphaTween.from, alphaTween.to, alphaTween.duration) = (from, to, seconds);
        alphaTween.Replay();
    }
}

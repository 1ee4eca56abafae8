namespace Linxi.Game;

/// <summary>
/// Plays a video over the whole window: a poster that slowly grows, with music. The message that asked for it succeeds at its
/// end, and fails if the player closes it earlier.
/// </summary>
public sealed class VideoView : Component
{
    const float Seconds = 5, FadeSeconds = 0.25f;
    const float PushIn = 0.14f, MusicVolume = 0.15f;

    public Panel panel;
    public Image poster;
    public Label captionLabel, textLabel, countLabel;
    public Sprite ring;

    Umessage? message;
    TimeHold? hold;
    Control? previousFocus;
    AudioSource? music, sound;
    float played;
    bool isEnded;

    static VideoView? INSTANCE { get => field.Alive(); set; }

    /// <summary>Plays a video, or fails the message if one is playing already.</summary>
    public static void Play(Umessage message)
    {
        if (INSTANCE != null) Answer(message, isWatched: false);
        else Assets.Get<Template>("UI/Video")!.Copy().Require<VideoView>().message = message;
    }

    public void CloseClick()
    {
        AudioManager.INSTANCE.PlayIgnoreTimeScale("UI/back");
        End(isWatched: played >= Seconds);
    }

    protected override void Created()
    {
        INSTANCE = this;
        var shown = HousePoster.Next();
        poster.Texture = shown.Picture;
        captionLabel.Text = shown.Caption;
        textLabel.Text = shown.Text;

        Boxes.Keys.Hold(this);
        hold = Time.Hold(0);
        previousFocus = Focus.Current;
        Focus.Current = null;
        music = AudioManager.INSTANCE.Music;
        music.Volume = MusicVolume;
        sound = AudioManager.INSTANCE.PlayIgnoreTimeScale("Bg/trailer");
        Step();
    }

    protected override void Step()
    {
        played += Time.RealDelta;
        poster.Size = UICamera.Size * (1 + PushIn * played / Seconds);
        panel.Alpha = Math.Clamp(Math.Min(played, Seconds + FadeSeconds - played) / FadeSeconds, 0, 1);
        ring.FillAmount = Math.Clamp(1 - played / Seconds, 0, 1);
        countLabel.Text = $"{Math.Max(MathF.Ceiling(Seconds - played), 0)}";
        if (played >= Seconds + FadeSeconds) End(isWatched: true);
    }

    protected override void Destroyed()
    {
        End(isWatched: false);
        hold?.Release();
        music.Alive()?.Volume = 1;
        Focus.Current = previousFocus.Alive() is { IsRunning: true } ? previousFocus : null;
    }

    void End(bool isWatched)
    {
        if (isEnded) return;
        isEnded = true;
        if (!isWatched) sound?.Stop();
        if (message != null) Answer(message, isWatched);
        Owner.Destroy();
    }

    /// <summary>Answers with the kind of the reward, which comes last in the message.</summary>
    static void Answer(Umessage message, bool isWatched)
    {
        string kind = message.GetData.Split(',')[^1];
        if (isWatched) message.SuccessFunction(kind);
        else message.FailedFunction(kind);
    }
}

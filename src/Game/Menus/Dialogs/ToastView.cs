/*
 * Shows queued toasts one at a time, taking the next only after the tween that hides the current
 * one has ended and made toastScreen inactive.
 */
namespace Linxi.Game;

/// <summary>Shows the toasts, each on a plate of its size.</summary>
public sealed class ToastView : Component
{
    static readonly Vector2 Padding = new(48, 28);

    public SceneObject toastScreen;
    public TweenUIPanel toast;
    public Sprite plate, edge;
    public Label toastLabel;

    double hiddenAt;

    protected override void Step()
    {
        if (!toastScreen.Active)
        {
            if (Boxes.Toasts.TryDequeue(out var next)) Show(next.Text, next.Seconds);
        }
        else if (Time.Real >= hiddenAt && toast.direction == UITweener.Direction.Forward) Hide();
    }

    void Show(string text, float seconds)
    {
        hiddenAt = Time.Real + seconds;
        toastLabel.Text = text;
        plate.Size = edge.Size = toastLabel.PrintedSize * toastLabel.Size + Padding;
        toastScreen.Active = true;
        // Removes the handler set by the previous Hide, which would switch the screen off as soon
        // as this toast has appeared.
        toast.onFinished = null;
        toast.Replay();
    }

    void Hide()
    {
        toast.onFinished = _ => toastScreen.Active = false;
        toast.Play(false);
    }
}

namespace Linxi.Game;

/// <summary>Shows a picture without waiting for it. It fades in as soon as it has been decoded.</summary>
public sealed class LatePicture : Component
{
    const float FadeSeconds = 0.2f;

    Texture? wanted;

    Image Image => field ??= Owner.Require<Image>();

    public void Show(string path)
    {
        wanted = Assets.Get<Texture>(path);
        if (wanted == Image.Texture) return;
        Image.Texture = null;
        Image.Alpha = 0;
    }

    protected override void Step()
    {
        if (wanted == Image.Texture || wanted == null || !Graphics.IsReady(wanted)) return;
        Image.Texture = wanted;
        TweenAlpha.Begin(Owner, FadeSeconds, 1);
    }
}

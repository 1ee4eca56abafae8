namespace Linxi.Game;

/// <summary>The picture of a map. It is large, so only those of the open page and its neighbours are in memory.</summary>
public sealed class MenuMissionDrawing : Component
{
    const float FadeSeconds = 0.3f;

    SceneObject? picture;

    public bool isLoaded { get; private set; }

    /// <summary>Whether the picture has been decoded.</summary>
    public bool IsReady => Texture is not { } texture || Graphics.IsReady(texture);

    public bool IsOpaque => picture != null && Panel.Alpha == 1;

    /// <summary>The map's own texture. Smoke and mist are shared by all maps.</summary>
    Texture? Texture => picture?.Find("drawing")?.Get<Image>()?.Texture;

    Panel Panel => field ??= Owner.Require<Panel>();

    /// <summary>The template of a map, or null if its file is missing or damaged.</summary>
    public static Template? Of(int map) => Assets.Get<Template>($"Menu/Maps/Map{map}");

    /// <summary>Loads the picture. If its file is missing or damaged, the page works without one.</summary>
    public void Load(int map)
    {
        isLoaded = true;
        picture = Of(map)?.Copy(Owner);
        if (Texture != null) Graphics.Upload(Texture);
        Appear();
    }

    public void Free()
    {
        Texture?.Dispose();
        picture?.Destroy();
        picture = null;
        isLoaded = false;
    }

    /// <summary>Shows the picture if it has been decoded, or else lets it fade in later.</summary>
    public void Appear() => Panel.Alpha = isLoaded && IsReady ? 1 : 0;

    protected override void Step()
    {
        if (isLoaded && Panel.Alpha < 1 && IsReady) Panel.Alpha = Math.Min(1, Panel.Alpha + Time.RealDelta / FadeSeconds);
    }

    protected override void Destroyed() => Free();
}

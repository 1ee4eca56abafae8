using System.Collections;

namespace Linxi.Game;

/// <summary>
/// Takes a screenshot without the menu and shares it. In the menu's place, the picture shows the weapon's name and power, or the
/// game's title.
/// </summary>
public sealed class MenuShare : Component
{
    const float LongestWait = 1;
    const float NameGap = 14, ValueGap = 8, Padding = 20;

    public SceneObject title, strip;
    public Label gunName, powerName, powerValue;
    public Sprite nameBg;

    readonly List<Camera> hidden = [];
    DynamicResolution? view;

    /// <param name="gun">The weapon in the picture, or empty.</param>
    public static void Share(string gun = "")
    {
        if (!Menu.isTouchable) return;
        var overlay = Make();
        Menu.Lock(overlay);
        overlay.StartCoroutine(overlay.Shoot(gun));
    }

    /// <summary>Arranges the screen as for a picture, without taking one. Destroying the result brings the menu back.</summary>
    public static MenuShare Pose(string gun = "")
    {
        var overlay = Make();
        overlay.Show(gun);
        return overlay;
    }

    protected override void Destroyed() => ShowMenu();

    static MenuShare Make() => Assets.Get<Template>("Menu/MenuShare")!.Copy().Require<MenuShare>();

    void Show(string gun)
    {
        var camera = Owner.Require<Camera>();
        hidden.AddRange(Scene.All<UICamera>()
            .Where(other => other.Owner.GetAbove<MenuViews>() == null)
            .Select(other => other.Owner.Require<Camera>())
            .Where(other => other.On && other != camera));
        foreach (var other in hidden)
            other.On = false;

        // The picture is taken at full resolution, although that frame is slow.
        view = Menu.INSTANCE!.mViews.Current?.GetBelow<DynamicResolution>();
        view?.Scale = 1 / RenderScale.Value;

        title.Active = gun == "";
        strip.Active = gun != "";
        if (gun == "") return;
        gunName.Text = gun.ToUpperInvariant();
        powerValue.Text = $"{ProfileGunData.GetScore(gun)}";
        resetPosition();
    }

    /// <summary>Places the labels in a row and fits the plate to them.</summary>
    void resetPosition()
    {
        float end = Place(powerName, Place(gunName, 0) + NameGap) + ValueGap;
        nameBg.Size = nameBg.Size with { X = Place(powerValue, end) + 2 * Padding };
    }

    static float Place(Label label, float x)
    {
        label.Owner.LocalPosition = label.Owner.LocalPosition with { X = x };
        return x + label.PrintedSize.X * label.Size;
    }

    IEnumerator Shoot(string gun)
    {
        while (MenuTurntable.Current is { IsSliding: true }) yield return null;
        Show(gun);
        MenuTurntable.Current?.Owner.GetBelow<LightningBoltMe>()?.Strike();
        Texture? picture = null;
        if (Graphics.IsPresent)
        {
            // A window that has just been minimised draws nothing.
            double end = Time.Real + LongestWait;
            Owner.Require<Camera>().Drawn += () => picture ??= CaptureImage.GetTexture();
            while (picture == null && Time.Real < end) yield return null;
        }
        else picture = CaptureImage.GetTexture();
        ShowMenu();

        var saved = picture == null ? null : CaptureImage.Save(picture);
        if (saved != null) yield return saved;
        if (saved?.Result is { } file) ShareManager.Share(file);
        else ShareManager.TellFailure();
        Owner.Destroy();
    }

    void ShowMenu()
    {
        title.Active = strip.Active = false;
        foreach (var camera in hidden)
            camera.Alive()?.On = true;
        hidden.Clear();
        view.Alive()?.Scale = 1;
    }
}

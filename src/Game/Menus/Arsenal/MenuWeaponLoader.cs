namespace Linxi.Game;

/// <summary>Loads the model of one weapon for a screen of the menu, in the skin that the player has chosen.</summary>
public sealed class MenuWeaponLoader : Component
{
    Bundle? bundle;

    /// <summary>Called once, unless the loader has been destroyed before. After a failure there is no model.</summary>
    public Action<MenuWeaponLoader>? loadEndDelegate;

    public string weaponName { get; private init; } = "";

    /// <summary>Inactive until its owner shows it.</summary>
    public SceneObject? weaponInstance { get; private set; }

    public static MenuWeaponLoader GetLoader(string name) =>
        new SceneObject(name + "_Loader").Add(new MenuWeaponLoader { weaponName = name });

    /// <summary>The flat picture of a weapon in its owner's skin.</summary>
    public static Texture? Picture(string name) =>
        Assets.Get<Texture>(ProfileGunConfigs.AssetPath(name, $"ui{SkinOf(name)}"))
        ?? Assets.Get<Texture>(ProfileGunConfigs.AssetPath(name, "ui1"));

    public void Load()
    {
        var loader = AssetBundleLoader.GetLoader(weaponName);
        loader.loadEnd = BundleEnd;
        loader.loadFailed = _ => End();
        loader.Load();
    }

    protected override void Destroyed()
    {
        weaponInstance?.Destroy();
        bundle?.Unload();
    }

    static int SkinOf(string name) => ProfileGunData.GetGunData(name).textureLevel;

    void BundleEnd(AssetBundleLoader loader)
    {
        if (IsDestroyed)
        {
            loader.bundle!.Unload();
            return;
        }
        bundle = loader.bundle!;
        if (bundle.Get<TextAsset>($"{weaponName}_Data") is { } sheet) GunDataResources.ReadGunData(sheet);
        if (bundle.Get<Template>($"{weaponName}_Shop") is { } template) Build(template);
        End();
    }

    void Build(Template template)
    {
        var model = template.Copy(Owner);
        model.Active = false;
        model.SetLayerBelow(Layers.Named("Weapon"));
        var skin = bundle!.Get<Texture>($"{weaponName}_{SkinOf(weaponName)}");
        Material? body = null;
        foreach (var renderer in model.GetAllBelow<Renderer>())
        {
            string part = renderer.Owner.Name.ToLowerInvariant();
            if (renderer.SharedMaterial is { } material && (part.StartsWith("gun") || part.StartsWith("crossbow")))
                renderer.SharedMaterial = body ??= new Material(material);
        }
        if (skin != null) body?.SetTexture(Material.MainTexture, skin);
        GameWeaponLoader.SetGunLight(model, SkinOf(weaponName));
        weaponInstance = model;
    }

    void End()
    {
        if (!IsDestroyed) loadEndDelegate?.Invoke(this);
    }
}

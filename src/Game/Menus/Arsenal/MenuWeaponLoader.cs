namespace Linxi.Game;

/// <summary>
/// Loads one weapon for a screen of the menu: its model in the menu's materials, its skins, pictures and poses. Each loader
/// holds one reference to the bundle, until its object is destroyed.
/// </summary>
public sealed class MenuWeaponLoader : Component
{
    public const int MaxDownloading = 30;
    public const string PartMaskProperty = "_PartMask", NextSkinProperty = "_CombTex";

    static readonly HashSet<MenuWeaponLoader> downloadingLoaders = [];

    /// <summary>The skin to show. By default, it is the one that the player has chosen.</summary>
    public int textureLevel;

    Bundle? bundle;

    /// <summary>Called when the bundle has loaded and the model can be instantiated.</summary>
    public Action<MenuWeaponLoader>? loadEndDelegate;

    /// <summary>Called instead of the others if anything is missing. <see cref="failedError"/> tells what.</summary>
    public Action<MenuWeaponLoader>? loadFailedDelegate;
    public Action<MenuWeaponLoader>? instantiateEndDelegate;
    public Action<MenuWeaponLoader, float>? downloadRoutineDelegate;

    public string weaponName { get; private init; } = "";
    public string failedError { get; private set; } = "";
    public bool shouldDownloadFromNet { get; private init; }

    /// <summary>The model, inactive until the page shows it.</summary>
    public SceneObject? weaponInstance { get; private set; }

    /// <summary>The material of the whole weapon. Its main texture is the skin.</summary>
    public Material? normalMat { get; private set; }

    /// <summary>The poses in which the model shows each of its parts.</summary>
    public GunPose[] accPoses { get; private set; } = [];

    int Level => textureLevel is 2 or 3 ? textureLevel : 1;

    public static MenuWeaponLoader GetLoader(string name) => new SceneObject(name + "_Loader").Add(new MenuWeaponLoader
    {
        weaponName = name,
        textureLevel = ProfileGunData.GetGunData(name).textureLevel,
        shouldDownloadFromNet = !AssetBundleLoader.IsCached(name),
    });

    /// <summary>The flat picture of a weapon in its owner's skin.</summary>
    public static Texture? Picture(string name) =>
        Assets.Get<Texture>(ProfileGunConfigs.AssetPath(name, $"ui{ProfileGunData.GetGunData(name).textureLevel}"))
        ?? Assets.Get<Texture>(ProfileGunConfigs.AssetPath(name, "ui1"));

    public void Load()
    {
        if (shouldDownloadFromNet)
        {
            if (downloadingLoaders.Count >= MaxDownloading)
            {
                Fail($"Can not download more than {MaxDownloading} assets at the same time! "
                    + "Wait for previous processes finishing.");
                return;
            }
            downloadingLoaders.Add(this);
        }
        var loader = AssetBundleLoader.GetLoader(weaponName);
        loader.loadRoutine = (_, progress) => downloadRoutineDelegate?.Invoke(this, progress);
        loader.loadEnd = BundleEnd;
        loader.loadFailed = BundleFailed;
        loader.Load();
    }

    /// <summary>Instantiates the model. Call it in or after <see cref="loadEndDelegate"/>.</summary>
    public void StartInstantiate()
    {
        accPoses = GunAccPosition.LoadFull(bundle!.Get<TextAsset>($"{weaponName}_Acc")?.Text ?? "") ?? [];
        if (bundle.Get<Template>($"{weaponName}_Shop") is { } template) weaponInstance = Build(template);
        if (normalMat == null) Fail($"The bundle {weaponName} has no model");
        else if (accPoses.Length == 0) Fail($"The bundle {weaponName} has no poses for all parts");
        else instantiateEndDelegate?.Invoke(this);
    }

    /// <summary>The weapon's texture in one of its three skins.</summary>
    public Texture? Skin(int level) => bundle?.Get<Texture>($"{weaponName}_{level}");

    /// <summary>A texture with a colour for each part of the weapon.</summary>
    public Texture? PartMask => bundle?.Get<Texture>($"{weaponName}_Parts");

    public void DestroyWeapon() => Owner.DestroyNow();

    protected override void Destroyed()
    {
        downloadingLoaders.Remove(this);
        weaponInstance?.Destroy();
        bundle?.Unload();
    }

    void BundleEnd(AssetBundleLoader loader)
    {
        downloadingLoaders.Remove(this);
        if (IsDestroyed)
        {
            loader.bundle!.Unload();
            return;
        }
        bundle = loader.bundle!;
        if (bundle.Get<TextAsset>($"{weaponName}_Data") is { } sheet) GunDataResources.ReadGunData(sheet);
        loadEndDelegate?.Invoke(this);
    }

    void BundleFailed(AssetBundleLoader loader)
    {
        downloadingLoaders.Remove(this);
        if (!IsDestroyed) Fail(loader.loadError);
    }

    void Fail(string reason)
    {
        Log.Warning(reason);
        failedError = reason;
        loadFailedDelegate?.Invoke(this);
    }

    SceneObject Build(Template template)
    {
        var model = template.Copy(Owner);
        model.Active = false;
        model.SetLayerBelow(Layers.Named("Weapon"));
        foreach (var renderer in model.GetAllBelow<ModelRenderer>())
        {
            string part = renderer.Owner.Name.ToLowerInvariant();
            bool isBody = part.StartsWith("gun") || part.StartsWith("crossbow");
            if (!isBody || renderer.SharedMaterial is not { } material) continue;
            renderer.SharedMaterial = normalMat ??= new Material(material) { Shader = ShaderData.MenuWeaponShader };
            foreach (string feature in new[] { Material.MainTexture, PartMaskProperty, NextSkinProperty })
            {
                var variant = new Material(normalMat);
                variant.SetTexture(feature, material.GetTexture(Material.MainTexture));
                Graphics.WarmUp(variant, renderer.Mesh);
            }
        }
        if (Skin(Level) is { } skin) normalMat?.SetTexture(Material.MainTexture, skin);
        return model;
    }
}

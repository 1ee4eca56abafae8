/*
 * Turns a weapon name into a hidden, textured model with its overlays, muzzle flash and poses. A
 * caller makes a loader with GetLoader, subscribes to instantiateEnd and then calls Load, which
 * takes a stored bundle, asks AssetBundleLoader for one, or fails on an unknown name. Build fills
 * Parts before it raises the event; Fail raises the same event with Parts still null, so the
 * handler tells the two apart by Parts.
 */
namespace Linxi.Game;

/// <summary>Loads one weapon's asset bundle and instantiates its parts. It raises its end event also after a failure.</summary>
public sealed class GameWeaponLoader : Component
{
    Bundle bundle = null!;

    /// <summary>
    /// Subscribe before calling Load: for an unknown name or a stored bundle the event is raised
    /// inside that call.
    /// </summary>
    public event Action<GameWeaponLoader>? instantiateEnd;

    public string weaponName { get; private init; } = "";
    public bool isLoadAsCurrent { get; private init; }
    public float dmgReduce { get; set; } = 1;

    /// <summary>The parts of the loaded weapon; null while loading, and after a failure.</summary>
    public WeaponParts? Parts { get; private set; }

    public static GameWeaponLoader GetLoader(string name, bool isCurrent) =>
        new SceneObject(name + "_Loader").Add(new GameWeaponLoader { weaponName = name, isLoadAsCurrent = isCurrent });

    /// <summary>Particles and emissive parts show only with the best skin.</summary>
    public static void SetGunLight(SceneObject model, int textureLevel)
    {
        foreach (var part in model.Tree())
            if (part.Tag == "GunEffect" || part.Get<ParticleSystem>() != null) part.Active = textureLevel == ProfileGunData.BestSkin;
    }

    public void Load()
    {
        // The name comes from the save and becomes part of a path.
        if (!ProfileGunConfigs.IsExist(weaponName) && weaponName != GameWeaponBaton.Bundle)
        {
            Fail($"There is no weapon \"{weaponName}\"");
        }
        else if (AssetBundleStorer.Get(weaponName) is { } stored)
        {
            Build(stored);
        }
        else
        {
            var loader = AssetBundleLoader.GetLoader(weaponName);
            loader.loadEnd += BundleEnd;
            loader.loadFailed += BundleEnd;
            loader.Load();
        }
    }

    void BundleEnd(AssetBundleLoader loader)
    {
        if (loader.bundle == null)
        {
            Fail($"Bundle {weaponName} Cannot be Loaded");
            return;
        }
        // Stored before building, so a later Load of this weapon can take it from the store and
        // skip the bundle loader.
        AssetBundleStorer.Add(weaponName, loader.bundle);
        Build(loader.bundle);
    }

    void Fail(string reason)
    {
        Log.Warning(reason);
        instantiateEnd?.Invoke(this);
    }

    void Build(Bundle loaded)
    {
        // Asset and Template read this field, so it has to be set before the first lookup below.
        bundle = loaded;
        // A template whose model file is missing still loads, and would show the arms alone.
        if (Template("Hand") is not { } hand || hand.GetAllBelow<Model>().Exists(model => model.Path == null))
        {
            Fail($"The bundle {weaponName} has no model");
            return;
        }

        int ownSkin = ProfileGunData.GetGunData(weaponName).textureLevel;
        int textureLevel = GameStgLoader.isCapMission == 1 ? ProfileGunData.BestSkin : ownSkin;
        // The copy stays inactive until GameWeaponController shows the weapon, so a second weapon
        // can load without appearing.
        var model = CopyHidden(hand, GameCameraController.INSTANCE?.gunShake.Owner);
        model.SetLayerBelow(Layers.Named("Weapon"));
        ApplyMaterials(model, Asset<Texture>($"{textureLevel}"));
        // The lights follow ownSkin, not textureLevel: when isCapMission is 1 the gun wears the
        // best skin's texture, yet its effects show only if the profile has that skin level.
        SetGunLight(model, ownSkin);
        RegisterSound("Shoot");
        RegisterSound("Reload");
        if (Asset<TextAsset>("Data") is { } sheet) GunDataResources.ReadGunData(sheet);

        // The weapon's own flash wins over the common one. It is copied below the model, and a
        // copy without a MuzzleFlash component gets one added.
        var flash = (Template("Muzzle") ?? PrefabResources.Get("Effect/MuzzleFlash"))?.Copy(model);
        Parts = new WeaponParts(weaponName, model)
        {
            uiGunTexture = Asset<Texture>($"ui{textureLevel}") ?? Asset<Texture>("ui1"),
            scope = Overlay(Template("Scope")),
            aimPoint = Overlay(Template("AimPoint") ?? PrefabResources.Get("UI/AimPointNormal")),
            muzzleFlash = flash?.Get<MuzzleFlash>() ?? flash?.Add<MuzzleFlash>(),
            specialBullet = Template("Bullet"),
            normalPose = Pose("Hand"),
            aimPose = Pose("Hand_Aim"),
            runPose = Pose("Hand_Run"),
            downPose = Pose("Hand_Down"),
        };
        instantiateEnd?.Invoke(this);
    }

    /// <summary>
    /// Asset names join weapon and suffix: for a weapon named Foo, the suffix "Hand" looks up
    /// "Foo_Hand".
    /// </summary>
    T? Asset<T>(string suffix) where T : class, IAsset<T> => bundle.Get<T>($"{weaponName}_{suffix}");

    SceneObject? Template(string suffix) => Asset<Template>(suffix)?.Root;

    static SceneObject CopyHidden(SceneObject template, SceneObject? parent)
    {
        var copy = template.Copy(parent);
        copy.Active = false;
        return copy;
    }

    static GameScopeAbs? Overlay(SceneObject? template) =>
        template == null ? null : CopyHidden(template, null).Get<GameScopeAbs>();

    /// <summary>Gives gun and arms one material each, the gun's with the skin texture, and each emissive part its own.</summary>
    static void ApplyMaterials(SceneObject model, Texture? skin)
    {
        // The first gun renderer's material is copied and later gun renderers reuse that copy, so
        // a single SetTexture skins them all and the template's material keeps its own shader and
        // texture. The arms work alike.
        Material? normalMat = null, armMat = null;
        foreach (var renderer in model.GetAllBelow<Renderer>())
        {
            if (renderer.SharedMaterial is not { } material) continue;
            string name = renderer.Owner.Name.ToLowerInvariant();
            if (name.StartsWith("gun") || name.StartsWith("crossbow"))
                renderer.SharedMaterial = normalMat ??= new Material(material) { Shader = ShaderData.GameWeaponShader };
            else if (name.StartsWith("arm"))
                renderer.SharedMaterial = armMat ??= new Material(material) { Shader = ShaderData.GameArmShader };
            else if (name == "effectsadditive")
                renderer.SharedMaterial = new Material(material);
        }
        if (skin != null) normalMat?.SetTexture(Material.MainTexture, skin);
        foreach (var part in model.GetAllBelow<ModelRenderer>())
            if (part.SharedMaterial is { } material) Graphics.WarmUp(material, part.Mesh);
    }

    void RegisterSound(string suffix) =>
        ClipManager.AddClip($"Gun/{weaponName}_{suffix}", ProfileGunConfigs.AssetPath(weaponName, suffix));

    WeaponPose Pose(string suffix)
    {
        // The rest pose shares its name with the model's template, which would load as a text asset too.
        if (Assets.Locate(ProfileGunConfigs.AssetPath(weaponName, suffix), ".txt") is not { } file) return default;
        // A missing file gives the default pose silently; a malformed one is reported, and
        // whatever TryParse left in pose is returned, so loading goes on either way.
        if (!WeaponPose.TryParse(file.ReadText(), out var pose)) file.Report("expected \"x,y,z,rx,ry,rz\"");
        return pose;
    }
}

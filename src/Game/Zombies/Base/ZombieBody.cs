/*
 * Gathers the skinned renderers and colliders below an enemy's root at construction, and alters
 * them for hits, highlighting, loss of the head and death. Tint, outline and beheading touch only
 * renderers tagged as skin, while dissolving searches the root anew and so reaches what is worn or
 * held as well. Beheading and outlining share the mask texture, and each carries it over to the
 * other, so they may come in either order. Dissolving switches off the colliders and replaces the
 * material list of what it dissolves, which also ends an outline.
 */
namespace Linxi.Game;

/// <summary>The renderers and colliders of an enemy, and its material effects.</summary>
sealed class ZombieBody
{
    const string SkinTag = "EnemyBody", HeadTag = "EnemyHead", LostParts = "_Mask";
    const float FlashBrightness = 1.5f;

    /// <summary>The shaders of the skin, and of what is worn or held.</summary>
    static readonly string[] Dissolvable = [ShaderData.Character, ShaderData.Prop];

    static readonly Color Red = new(1, 0, 0), Embers = new(1, 0.7f, 0.4f);

    readonly SceneObject root;
    readonly List<Collider> colliders;
    readonly Texture? headTexture;

    public ZombieBody(SceneObject root, string typeName)
    {
        this.root = root;
        Renderers = root.GetAllBelow<SkinnedRenderer>();
        colliders = root.GetAllBelow<Collider>();
        // The last match wins, and null remains when no tag ends that way. LoseHead compares the
        // whole tag instead, so the collider found here isn't necessarily one that it disables.
        HeadCollider = colliders.FindLast(collider => collider.Owner.Tag.EndsWith("Head", StringComparison.Ordinal));
        TrunkCollider = colliders.FindLast(collider => collider.Owner.Tag.EndsWith("Body", StringComparison.Ordinal));
        // Variants share the texture of the name before the first underscore: "walker_2" would
        // look in "Texture/walker/head". A null here makes CanLoseHead false, and Burst then
        // leaves the materials alone.
        headTexture = Assets.Get<Texture>($"Texture/{typeName.Split('_')[0]}/head");
    }

    public List<SkinnedRenderer> Renderers { get; }
    public Collider? HeadCollider { get; }
    public Collider? TrunkCollider { get; }
    public bool CanLoseHead => headTexture != null;

    IEnumerable<SkinnedRenderer> Skin => Renderers.Where(renderer => renderer.Owner.Tag == SkinTag);

    /// <summary>Brightens the body for a moment. The first call sets the duration of all flashes.</summary>
    public void Flash(float seconds)
    {
        foreach (var renderer in Renderers)
        {
            if (renderer.Owner.Get<TweenMatLightProbe>() is not { } flash)
            {
                flash = TweenMatLightProbe.Begin(renderer.Owner, seconds, FlashBrightness);
                flash.style = UITweener.Style.PingPong;
                flash.isPingPongLoop = false;
            }
            flash.Play(true);
        }
    }

    public void Tint(Color color)
    {
        foreach (var renderer in Skin)
            renderer.Material.SetColor("_MainColor", color);
    }

    public void Outline()
    {
        var outline = new Material(ShaderData.XRayShader);
        outline.SetColor("_RimColor", Red);
        foreach (var renderer in Skin)
        {
            // The mask of the skin is copied, so a head that is already gone stays out of the
            // outline. Since the list is set anew, a second call replaces the outline instead of
            // adding one.
            outline.SetTexture(LostParts, renderer.Material.GetTexture(LostParts));
            renderer.SharedMaterials = [renderer.Material, outline];
        }
    }

    public void RemoveOutline()
    {
        foreach (var renderer in Skin)
            renderer.SharedMaterials = [renderer.Material];
    }

    public void LoseHead() => Burst(tag => tag == HeadTag);

    /// <summary>Hides the part that the mask covers, usually the head, and disables the colliders whose tags match.</summary>
    /// <returns>The centres of the disabled colliders.</returns>
    public List<Vector3> Burst(Predicate<string> isGone)
    {
        if (headTexture != null)
        {
            foreach (var renderer in Skin.Where(HasCharacterShader))
            {
                MakeHeadless(renderer.Material);
                // An outline would still show the head.
                foreach (var outline in renderer.SharedMaterials.Skip(1))
                    outline.SetTexture(LostParts, headTexture);
            }
        }
        // Colliders that are already off are left out, so a second burst reports only what it
        // disables itself.
        var lost = colliders.FindAll(collider => collider.On && isGone(collider.Owner.Tag));
        var centers = lost.ConvertAll(static collider => collider.Bounds.Center);
        lost.ForEach(static collider => collider.On = false);
        return centers;
    }

    public void Dissolve(float seconds, bool isBurning = false)
    {
        colliders.ForEach(collider => collider.On = false);
        foreach (var renderer in root.GetAllBelow<Renderer>())
        {
            if (Dissolvable.FirstOrDefault(shader => HasShader(renderer, shader)) is not { } shader) continue;
            // The burning colours must follow this assignment, since they are meant for the
            // material installed here.
            renderer.SharedMaterials = [MakeDissolving(renderer.Material, shader)];
            if (isBurning)
            {
                renderer.Material.SetColor("_MainColor", Embers);
                renderer.Material.SetFloat("_SHLightingScale", 2);
            }
            // The tweens keep to game time, so slow motion slows the dissolving as well.
            TweenMatDissolve.Begin(renderer.Owner, seconds, 1).ignoreTimeScale = false;
        }
        foreach (var shadow in root.GetAllBelow<BlobShadow>())
            TweenShadowAlpha.Begin(shadow.Owner, seconds, 0).ignoreTimeScale = false;
    }

    /// <summary>Uploads the textures and shaders of the death effects during loading, or the first kill would hitch.</summary>
    public void PrewarmMaterials()
    {
        foreach (var renderer in Skin)
        {
            if (renderer is not { SharedMaterial: { } material, Mesh: { } mesh }) continue;
            // Works on a copy, because the helpers change the material they are given, and the
            // living enemy would lose its head.
            Graphics.WarmUp(MakeDissolving(MakeHeadless(new Material(material)), ShaderData.Character), mesh);
        }
    }

    Material MakeHeadless(Material material)
    {
        // The dissolve shader cuts out the mask as well.
        material.Shader = Shader.Find(ShaderData.Character + "-Dissolve");
        material.SetTexture(LostParts, headTexture);
        return material;
    }

    static Material MakeDissolving(Material material, string shader)
    {
        ShaderData.MakeDissolving(material, shader);
        material.SetFloat("_StartAmount", 0.1f);
        material.SetFloat("_Tile", 0.3f);
        material.SetColor("_DissColor", Red);
        return material;
    }

    static bool HasCharacterShader(Renderer renderer) => HasShader(renderer, ShaderData.Character);

    /// <summary>
    /// Compares only the beginning, so the "-Dissolve" variant that MakeHeadless sets still counts
    /// as the character shader, and Burst and Dissolve find a headless skin again. Without a shared
    /// material the answer is false.
    /// </summary>
    static bool HasShader(Renderer renderer, string name) =>
        renderer.SharedMaterial?.Shader.Name.StartsWith(name, StringComparison.Ordinal) ?? false;
}

namespace Linxi.Game;

/// <summary>The shaders that code assigns, rather than content.</summary>
public static class ShaderData
{
    /// <summary>Shaders of characters and props. The dissolve variant of each has the same name with "-Dissolve".</summary>
    public const string Character = "lit/lit-Character", Prop = "lit/lit-Weapon-LightProbe";

    public static Shader GameWeaponShader => Shader.Find("lit/BRDFLit");

    public static Shader GameArmShader => GameWeaponShader;

    public static Shader MenuWeaponShader => Shader.Find(Prop + "-Outline");

    public static Shader XRayShader => Shader.Find("lit/xray");

    public static string NameFor(ModelSurface surface) => surface switch
    {
        ModelSurface.Skinned => Character,
        ModelSurface.Transparent => "lit/glass",
        ModelSurface.Baked => "lit/SimpleLightMap",
        ModelSurface.BakedGlossy => "lit/SimpleLightMap-Glossy",
        ModelSurface.BakedCutOut => "lit/SimpleLightMap-Leaves",
        ModelSurface.BakedTransparent => "lit/SimpleLightMap-Decal",
        _ => Prop,
    };

    /// <summary>Switches a material to the dissolve variant of its shader, for <see cref="TweenMatDissolve"/>.</summary>
    public static Material MakeDissolving(Material material, string shader)
    {
        material.Shader = Shader.Find(shader + "-Dissolve");
        material.SetFloat("_Amount", 0);
        material.SetTexture("_DissolveSrc", Assets.Get<Texture>("Diss"));
        return material;
    }
}

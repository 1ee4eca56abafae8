namespace Linxi.Game;

/// <summary>The shaders that code, rather than content, puts on things.</summary>
public static class ShaderData
{
    /// <summary>The names of their variants go on from these: "-Mask", "-Dissolve".</summary>
    public const string Character = "lit/lit-Character", Prop = "lit/lit-Weapon-LightProbe";

    public static Shader GameWeaponShader => Shader.Find("lit/BRDFLit");

    public static Shader GameArmShader => GameWeaponShader;

    public static Shader XRayShader => Shader.Find("lit/xray");

    public static string NameFor(ModelSurface surface) => surface switch
    {
        ModelSurface.Skinned => Character,
        ModelSurface.SeenThrough => "lit/glass",
        ModelSurface.Baked => "lit/SimpleLightMap",
        ModelSurface.BakedGlossy => "lit/SimpleLightMap-Glossy",
        ModelSurface.BakedCutOut => "lit/SimpleLightMap-Leaves",
        ModelSurface.BakedSeenThrough => "lit/SimpleLightMap-Decal",
        _ => Prop,
    };

    /// <summary>Lets a material be eaten away by a <see cref="TweenMatDissolve"/>. It begins whole.</summary>
    public static void MakeDissolving(Material material, string shader)
    {
        material.Shader = Shader.Find(shader + "-Dissolve");
        material.SetFloat("_Amount", 0);
        material.SetTexture("_DissolveSrc", Assets.Get<Texture>("Diss"));
    }
}

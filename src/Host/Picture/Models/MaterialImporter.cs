/*
 * Builds the game's materials from those of a glTF file, one for each pair of source material and
 * shader. Import sorts the surface by alpha mode and mesh, lets the engine's options name a shader
 * for it, and on a cache miss has Fill copy the channels. Textures are cached by image, so
 * materials that use the same image share one Texture. Both caches live as long as the importer.
 */
using Source = SharpGLTF.Schema2;

namespace Linxi.Host;

/// <summary>Turns the materials of one glTF file into ours, and chooses the shader by what the mesh brings.</summary>
sealed class MaterialImporter(Func<byte[]> readFile)
{
    // Scenery's tiles are few and small but fill most of the picture, and software reads them faster as they are.
    const int WidestTile = 1024;

    /// <summary>
    /// The shader is part of the key because one glTF material can sit on a light-mapped mesh and
    /// on a skinned one, and then needs a Material for each shader.
    /// </summary>
    readonly Dictionary<(Source.Material?, string), Material> materials = [];
    readonly Dictionary<Source.Image, Texture> textures = [];

    public Material Import(Source.Material? source, Mesh mesh)
    {
        string shader = Engine.Options.ShaderFor(SurfaceOf(source, mesh));
        if (materials.TryGetValue((source, shader), out var material)) return material;
        material = new(Shader.Find(shader)) { Name = source?.Name ?? "" };
        if (source is not null) Fill(material, source, isScenery: mesh.LightMapUvs.Length > 0);
        Graphics.Prepare(material, mesh);
        return materials[(source, shader)] = material;
    }

    static ModelSurface SurfaceOf(Source.Material? source, Mesh mesh)
    {
        var alpha = source?.Alpha ?? Source.AlphaMode.OPAQUE;
        // The light map is tested first, so it outranks both blending and skin.
        if (mesh.LightMapUvs.Length > 0)
        {
            return alpha switch
            {
                Source.AlphaMode.OPAQUE when IsGlossy(source) => ModelSurface.BakedGlossy,
                Source.AlphaMode.OPAQUE => ModelSurface.Baked,
                Source.AlphaMode.MASK => ModelSurface.BakedCutOut,
                _ => ModelSurface.BakedSeenThrough,
            };
        }
        // Blending outranks the skin. A MASK surface falls through to Rigid or Skinned, and Fill
        // still gives it its cutoff.
        if (alpha == Source.AlphaMode.BLEND) return ModelSurface.SeenThrough;
        return mesh.Weights.Length > 0 ? ModelSurface.Skinned : ModelSurface.Rigid;
    }

    /// <summary>
    /// Without a material or channel the factor is null, and null &lt; 0.5 is false, so the surface
    /// is not glossy. Neither is one of exactly 0.5.
    /// </summary>
    static bool IsGlossy(Source.Material? source) =>
        source?.FindChannel("MetallicRoughness")?.GetFactor("RoughnessFactor") < 0.5f;

    void Fill(Material material, Source.Material source, bool isScenery)
    {
        if (source.FindChannel("BaseColor") is { } color)
        {
            material.SetVector("_BaseColor", color.Color);
            var texture = TextureOf(color, TextureRole.Color);
            if (isScenery && texture is { Width: <= WidestTile }) texture.Role = TextureRole.Exact;
            material.SetTexture(Material.MainTexture, texture);
        }
        if (source.FindChannel("Normal") is { } normal)
            material.SetTexture("_NormalMap", TextureOf(normal, TextureRole.Relief));
        if (source.FindChannel("MetallicRoughness") is { } surface)
        {
            material.SetFloat("_Roughness", surface.GetFactor("RoughnessFactor"));
            material.SetFloat("_Metal", surface.GetFactor("MetallicFactor"));
            material.SetTexture("_SurfaceMap", TextureOf(surface, TextureRole.Finish));
        }
        // Black glow is left unset, so ChosenOptions sees no value for _Emission and leaves that
        // option's bit clear.
        if (source.FindChannel("Emissive") is { } glow && glow.Color.AsVector3() != Vector3.Zero)
        {
            material.SetVector("_Emission", glow.Color * glow.GetFactor("EmissiveStrength"));
            material.SetTexture("_EmissionMap", TextureOf(glow, TextureRole.Finish));
        }
        if (source.Alpha == Source.AlphaMode.MASK) material.SetFloat("_Cutoff", source.AlphaCutoff);
    }

    Texture? TextureOf(Source.MaterialChannel channel, TextureRole role)
    {
        if (channel.Texture?.PrimaryImage is not { } image) return null;
        // The role given at an image's first use stays; a later request gets the same Texture
        // back.
        if (textures.TryGetValue(image, out var known)) return known;
        // The reader gets the image's index, not the image, so it can find it again in a freshly
        // opened file.
        return textures[image] = new(image.Name ?? "", BytesOf(image), ReaderOf(readFile, image.LogicalIndex)) { Role = role };
    }

    static byte[] BytesOf(Source.Image image) => image.Content.Content.ToArray();

    // Static, so that the texture doesn't keep the parsed file alive.
    static Func<byte[]> ReaderOf(Func<byte[]> readFile, int image) => () => BytesOf(Gltf.Open(readFile()).LogicalImages[image]);
}

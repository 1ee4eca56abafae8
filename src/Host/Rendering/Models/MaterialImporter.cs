/*
 * Turns the material of each mesh primitive into a Material that the renderers can share. Import
 * derives a shader name from the source material and the mesh, and on a cache miss lets Fill copy
 * the channels, which fetch their images through TextureOf. Both caches live as long as the
 * importer, so materials and textures are shared within one model file.
 */
using System.Text.Json.Nodes;
using Source = SharpGLTF.Schema2;

namespace Linxi.Host;

/// <summary>Converts the materials of one glTF file, and chooses each shader by the mesh's vertex attributes.</summary>
sealed class MaterialImporter(ContentFile file)
{
    /// <summary>
    /// The shader is part of the key because one source material can need several: used by a
    /// skinned and a rigid mesh, it may become two materials. A primitive without a material has a
    /// null source.
    /// </summary>
    readonly Dictionary<(Source.Material?, string), Material> materials = [];
    readonly Dictionary<Source.Image, Texture> textures = [];

    public Material Import(Source.Material? source, Mesh mesh)
    {
        string shader = Engine.Options.ShaderFor(SurfaceOf(source, mesh));
        if (materials.TryGetValue((source, shader), out var material)) return material;
        material = new(Shader.Find(shader)) { Name = source?.Name ?? "" };
        if (source is not null) Fill(material, source);
        // This comes after Fill, because the values that a material holds decide its shader
        // variant (see Material.ActiveFeatures).
        Graphics.WarmUp(material, mesh);
        return materials[(source, shader)] = material;
    }

    static ModelSurface SurfaceOf(Source.Material? source, Mesh mesh)
    {
        var alpha = source?.Alpha ?? Source.AlphaMode.OPAQUE;
        if (mesh.IsBaked)
        {
            return alpha switch
            {
                Source.AlphaMode.OPAQUE when IsGlossy(source) => ModelSurface.BakedGlossy,
                Source.AlphaMode.OPAQUE => ModelSurface.Baked,
                Source.AlphaMode.MASK => ModelSurface.BakedCutOut,
                _ => ModelSurface.BakedTransparent,
            };
        }
        // A cut-out material on an unbaked mesh gets no surface of its own: it counts as skinned
        // or rigid, and only the _Cutoff set in Fill marks it.
        if (alpha == Source.AlphaMode.BLEND) return ModelSurface.Transparent;
        return mesh.Weights.Length > 0 ? ModelSurface.Skinned : ModelSurface.Rigid;
    }

    /// <summary>
    /// A missing channel gives null, and comparing null is false, so it counts as rough; so does
    /// exactly 0.5.
    /// </summary>
    static bool IsGlossy(Source.Material? source) =>
        source?.FindChannel("MetallicRoughness")?.GetFactor("RoughnessFactor") < 0.5f;

    void Fill(Material material, Source.Material source)
    {
        if (source.FindChannel("BaseColor") is { } color)
        {
            material.SetVector("_BaseColor", color.Color);
            material.SetTexture(Material.MainTexture, TextureOf(color, TextureRole.Color));
        }
        if (source.FindChannel("Normal") is { } normalMap)
            material.SetTexture("_NormalMap", TextureOf(normalMap, TextureRole.NormalMap));
        if (source.FindChannel("MetallicRoughness") is { } surfaceMap)
        {
            material.SetFloat("_Roughness", surfaceMap.GetFactor("RoughnessFactor"));
            material.SetFloat("_Metal", surfaceMap.GetFactor("MetallicFactor"));
            material.SetTexture("_SurfaceMap", TextureOf(surfaceMap, TextureRole.Surface));
        }
        // Black emission is left out entirely, since even a zero value would switch on a shader
        // feature of that name.
        if (source.FindChannel("Emissive") is { } emissive && emissive.Color.AsVector3() != Vector3.Zero)
        {
            material.SetVector("_Emission", emissive.Color * emissive.GetFactor("EmissiveStrength"));
            material.SetTexture("_EmissionMap", TextureOf(emissive, TextureRole.Surface));
        }
        if (source.Alpha == Source.AlphaMode.MASK) material.SetFloat("_Cutoff", source.AlphaCutoff);
        // Extras come last, so they override a channel's value of the same name. Each must be an
        // array of at least four numbers, or the vector's constructor throws.
        foreach (var (name, value) in source.Extras as JsonObject ?? [])
            material.SetVector(name, new(value!.AsArray().GetValues<float>().ToArray()));
    }

    Texture? TextureOf(Source.MaterialChannel channel, TextureRole role)
    {
        if (channel.Texture?.PrimaryImage is not { } image) return null;
        // The first channel to use an image settles its role; later ones get the same texture
        // unchanged.
        if (textures.TryGetValue(image, out var known)) return known;
        var texture = file.ReadOrReplace(() => ReadTexture(image))!;
        texture.Role = role;
        return textures[image] = texture;
    }

    Texture ReadTexture(Source.Image image)
    {
        if (Gltf.SharedPath(image) is not { } path)
            return new(file, image.Name ?? "", BytesOf(image), ReaderOf(file, image.LogicalIndex));
        // ModelAsset.Dispose also disposes textures that came from here, hence the upload below
        // even when the asset is already loaded.
        var shared = Assets.Get<Texture>(path) ?? throw new FormatException($"a texture \"{path}\"");

        // Another model that used it may have been unloaded since.
        Graphics.Upload(shared);
        return shared;
    }

    static byte[] BytesOf(Source.Image image) => image.Content.Content.ToArray();

    // Static, so that the texture doesn't keep the parsed file alive.
    static Func<byte[]> ReaderOf(ContentFile file, int image) => () => BytesOf(Gltf.Open(file.ReadBytes()).LogicalImages[image]);
}

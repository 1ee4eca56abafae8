namespace Linxi.Host.Tests;

public sealed class MaterialTests
{
    static HostRun WithShaders(params (string, string)[] more) => new(
    [
        ("Shaders/vertex/surface.vert", "uniform vec4 _Tint = vec4(1, 0.5, 0.25, 1);"),
        ("Shaders/shared/amount.glsl", "uniform float _Amount = 0.5;"),
        ("Shaders/lit/skin.frag",
            "#pragma blend add\n#include \"shared/amount\"\n#include \"shared/amount\"\nuniform sampler2D _MainTex;"),
        .. more,
    ]);

    [Fact]
    public void A_shader_gives_the_defaults_and_a_file_the_values()
    {
        using var run = WithShaders(("Materials/Skin.material", """<Material shader="LIT/Skin" _Amount="0.75"/>"""));
        var material = Assets.Get<Material>("Skin")!;

        Assert.Equal(("lit/skin", Blending.Add), (material.Shader.Name, material.Shader.Blending));
        Assert.Equal((0.75f, new Color(1, 0.5f, 0.25f)), (material.GetFloat("_Amount"), material.GetColor("_Tint")));
        Assert.Equal((true, false), (material.Has("_MainTex"), material.Has("_Other")));
        Assert.Single(material.Shader.FragmentSource.Split('\n'), line => line.Contains("_Amount"));
    }

    [Fact]
    public void A_property_that_the_shader_lacks_is_reported_with_the_nearest_name()
    {
        using var run = WithShaders(("Materials/Skin.material", """<Material shader="lit/skin" _Amuont="1"/>"""));
        Assets.Get<Material>("Skin");
        Assert.Matches("Skin.material:1.*_Amuont.*_Amount", Assert.Single(run.TakeErrors()));
    }

    [Fact]
    public void A_material_instance_is_copied_once_and_leaves_the_shared_material_alone()
    {
        using var run = WithShaders();
        var shared = new Material(Shader.Find("lit/skin"));
        shared.SetFloat("_Unused", 3);
        var renderer = new SceneObject("object").Add(new MeshRenderer { SharedMaterial = shared });

        renderer.Material.SetFloat("_Amount", 1);
        Assert.Same(renderer.Material, renderer.Material);
        Assert.Equal((1, 3), (renderer.Material.GetFloat("_Amount"), renderer.Material.GetFloat("_Unused")));
        Assert.Equal(0.5f, shared.GetFloat("_Amount"));
        Assert.True(shared.Matches(renderer.Material, except: ["_Amount"]));
        Assert.False(shared.Matches(renderer.Material, except: ["_Tint"]));
    }

    [Fact]
    public void A_missing_shader_is_logged_once()
    {
        using var run = WithShaders();
        Assert.Same(Shader.Find("lit/none"), Shader.Find("lit/none"));
        Assert.Contains("lit/none", Assert.Single(run.Warnings));
    }

    [Fact]
    public void Dynamic_objects_are_lit_by_the_light_probes()
    {
        using var run = new HostRun();
        var probes = new Texture(2, 2);
        probes.Write(1, 0, 1, 1, [255, 0, 0, 255]);
        var atmosphere = new SceneObject("atmosphere")
            .Add(new Atmosphere { Probes = probes, ProbeArea = new(0, 10, 20, -10), BakedRange = 4 });

        Assert.Equal(new Vector3(4, 0, 0), atmosphere.LightAt(new(99, 0, 99)));
        Assert.Equal(new Vector3(1, 0, 0), atmosphere.LightAt(new(10, 0, 5)));
        Assert.Equal(Vector3.Zero, atmosphere.LightAt(new(15, 0, -5)));

        // The stand-in of a damaged image has one pixel for all storeys.
        (atmosphere.Probes, atmosphere.ProbeHeights) = (new Texture(1, 1), [0, 8]);
        Assert.Equal(Vector3.Zero, atmosphere.LightAt(new(10, 0, 5)));
    }
}

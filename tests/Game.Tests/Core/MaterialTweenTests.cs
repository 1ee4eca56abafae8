namespace Linxi.Game.Tests;

public sealed class MaterialTweenTests : IDisposable
{
    const string Tint = TweenMatMainColor.Property;

    readonly GameRun run = new();
    readonly Material shared = new(Shader.Find("lit/BRDFLit"));

    public void Dispose() => run.Dispose();

    Renderer Thing(string name, SceneObject? parent = null) =>
        new SceneObject(name, parent).Add(new MeshRenderer { SharedMaterial = shared });

    [Fact]
    public void A_body_dissolves_from_its_current_value_without_changing_the_shared_material()
    {
        shared.SetFloat("_Amount", 0.2f);
        var body = Thing("body");
        TweenMatDissolve.Begin(body.Owner, 1, 1);
        run.Play(0.5f);
        Assert.Equal(0.6f, body.Material.GetFloat("_Amount"), 0.02f);
        run.Play(1);
        Assert.Equal((1, 0.2f), (body.Material.GetFloat("_Amount"), shared.GetFloat("_Amount")));
    }

    [Fact]
    public void A_light_tween_removes_itself_from_a_material_without_its_property()
    {
        shared.SetFloat("_SHLightingScale", 1);
        var wall = Thing("wall");
        TweenMatLightmapValue.Begin(wall.Owner, 0.1f, 3);
        TweenMatLightProbe.Begin(wall.Owner, 0.1f, 3);
        run.Play(0.5f);
        Assert.Equal((3, false), (wall.Material.GetFloat("_SHLightingScale"), wall.Material.Has("_LScale")));
        Assert.Null(wall.Owner.Get<TweenMatLightmapValue>());
    }

    [Fact]
    public void A_given_material_needs_no_renderer()
    {
        var holder = new SceneObject("holder");
        holder.Add(new TweenMatCombine { to = 1 }).SetMaterial(shared);
        holder.Add(new TweenMatMainColor { to = Color.Black }).SetMaterial(shared);
        run.Play(1.5f);
        Assert.Equal((1, Color.Black), (shared.GetFloat("_CombValue"), shared.GetColor(Tint)));
    }

    [Fact]
    public void Only_the_renderers_of_the_name_are_tinted()
    {
        shared.SetColor(Tint, Color.White);
        var root = new SceneObject("root");
        Renderer[] parts = [Thing("Default", root), Thing("glass", root), Thing("Default", root)];
        TweenRenderMainColor.Begin(root, 0, Color.Black);
        Assert.Equal([Color.Black, Color.White, Color.Black], parts.Select(part => part.Material.GetColor(Tint)));
    }
}

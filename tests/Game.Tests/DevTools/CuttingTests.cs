namespace Linxi.Game.Tests;

public sealed class CuttingTests : IDisposable
{
    readonly GameRun run = new();

    public void Dispose() => run.Dispose();

    [Fact]
    public void What_hung_on_dropped_bones_follows_the_break_bone_and_the_rest_keeps_its_weights()
    {
        run.LoadScene("_cloner");
        run.Step();
        var source = Scene.All<SkinMeshClone>().Single().render;
        var copy = SkinMeshClone.CloneAndSimplyBones(source)!.Require<SkinnedRenderer>();
        string[] limbBones = ["Bip001 L Clavicle", "Bip001 L UpperArm", "Bip001 L Forearm", "Bip001 L Hand"];
        Assert.Equal(limbBones, copy.Bones.Select(bone => bone.Name));

        int limb = 0;
        for (int vertex = 0; vertex < source.Mesh!.Weights.Length; vertex++)
        {
            BoneWeights before = source.Mesh.Weights[vertex], after = copy.Mesh!.Weights[vertex];
            var names = NamesOf(source, before);
            bool isWhole = names.All(bone => limbBones.Contains(bone.Name));
            Assert.Equal(isWhole ? names : [("Bip001 L Clavicle", 1)], NamesOf(copy, after));
            limb += isWhole ? 1 : 0;
        }
        Assert.InRange(limb, 100, source.Mesh.Weights.Length / 2);
        Assert.Null(copy.Bones[0].Get<CharacterJoint>());
        Assert.Equal("Bip001 L Forearm", SkinMeshClone.FindLongestBone(copy)?.Name);
    }

    [Fact]
    public void Without_a_mark_the_whole_skeleton_is_copied_and_without_bones_nothing()
    {
        var body = new SceneObject("body");
        body.Add(new Model { Path = Assets.Get<ModelAsset>("Zombie/mswalker_grey") }).BuildChildren();
        var source = body.GetBelow<SkinnedRenderer>()!;
        var copy = SkinMeshClone.CloneAndSimplyBones(source)!.Require<SkinnedRenderer>();
        Assert.Equal(source.Bones.Select(bone => bone.Name), copy.Bones.Select(bone => bone.Name));
        Assert.All(source.Bones.Zip(copy.Bones), pair => Assert.Near(pair.First.Position, pair.Second.Position, 0.001f));
        Assert.Equal(source.Mesh!.Weights, copy.Mesh!.Weights);

        source.Bones.Clear();
        run.ExpectsErrors = true;
        Assert.Null(SkinMeshClone.CloneAndSimplyBones(source));
        Assert.Contains("Failed root", run.TakeErrors()[0]);
    }

    [Fact]
    public void The_copy_falls_with_its_arm()
    {
        run.LoadScene("_cloner");
        run.Play(1);
        run.Click("1do");
        var shoulder = Scene.All<CharacterJoint>().Last(joint => joint.Owner.Name == "Bip001 L UpperArm").Owner;
        var (height, inShoulder) = (shoulder.Position.Y, shoulder.LocalPosition);
        run.Play(1);
        Assert.Equal(height, shoulder.Position.Y, 0.001f);

        run.Click("2fall");
        run.Play(4);
        Assert.InRange(shoulder.Position.Y, 0, 1);
        Assert.Near(inShoulder, shoulder.LocalPosition, 0.05f);
    }

    [Fact]
    public void Baked_objects_come_and_go_and_change_colour()
    {
        run.LoadScene("_baker");
        run.Step(2);
        var (test, painter) = (Scene.All<TestMeshRender>().Single(), Scene.All<ChangeColor>().Single());
        int Vertices() => test.baker.combinedRender.Mesh!.Positions.Length;
        int before = Vertices(), part = test.partObject.Require<ModelRenderer>().Mesh!.Positions.Length;
        test.AddPart();
        test.AddPart();
        Assert.Equal(before + part, Vertices());
        test.RemovePart();
        Assert.Equal(before, Vertices());

        Assert.Contains(painter.before.Vector, test.baker.combinedRender.Mesh!.Colors);
        painter.Paint();
        Assert.All(test.baker.combinedRender.Mesh!.Colors, color => Assert.Equal(Vector4.One, color));
    }

    [Fact]
    public void The_strip_bends_forward_and_back()
    {
        run.LoadScene("_strip");
        run.Step();
        var (lower, upper) = (Scene.Find("Lower")!, Scene.Find("Upper")!);
        run.Play(1);
        Assert.Equal(3, lower.LocalPosition.Z, 0.1f);
        run.Play(1);
        Assert.Equal(0, lower.LocalPosition.Z, 0.1f);
        Assert.Equal(new(0, 5, 0), upper.LocalPosition);
    }

    [Fact]
    public void A_held_button_breaks_out_piece_after_piece()
    {
        run.LoadScene("_shatter");
        run.Play(1);
        var eye = Scene.All<Hit>().Single().cam!;
        var pane = Scene.All<CShatterTool>().MinBy(tool => Math.Abs(tool.Owner.Position.X - eye.Owner.Position.X))!;
        var at = eye.WorldToViewport(pane.Owner.ToWorld(pane.Owner.Require<MeshRenderer>().Mesh!.Bounds.Center));
        Input.Post(InputEvent.MouseAt(new(at.X * Screen.Width, (1 - at.Y) * Screen.Height)));
        run.Press(Key.MouseLeft);
        run.Step(5);
        run.Release(Key.MouseLeft);
        Assert.NotEmpty(Scene.All<WallBreak>());
    }

    static List<(string Name, float Weight)> NamesOf(SkinnedRenderer renderer, BoneWeights weights) =>
    [
        .. Enumerable.Range(0, 4).Where(i => weights.Weights[i] > 0)
            .Select(i => (renderer.Bones[(int)weights.Bones[i]].Name, weights.Weights[i])),
    ];
}

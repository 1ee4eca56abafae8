using SharpGLTF.Schema2;

namespace Linxi.Host.Tests;

/// <summary>An engine whose content is a rig of hips and two hands, with clips whose poses are easy to tell apart.</summary>
sealed class PuppetRun : IDisposable
{
    readonly TempFolder content = new();

    public PuppetRun(params (string Name, string Text)[] files)
    {
        File.WriteAllBytes(Path.Combine(content.Path, "Puppet.glb"), Model());
        Host = new HeadlessRun(HostRun.Options with { ContentFolders = [content.Path] }, files);
        Body = new SceneObject("puppet") { Active = false };
        Body.Add(new Model { Path = Assets.Get<ModelAsset>("Puppet") }).BuildChildren();
        Body.Active = true;
    }

    public HeadlessRun Host { get; }
    public SceneObject Body { get; }

    /// <summary>
    /// The height of the hips. "Rise" lifts them from 0 to 1 unit in a second, "High" holds them at 4, "Still" at 0.
    /// </summary>
    public float Height => Body.Find("hips")!.Position.Y;

    public void Dispose()
    {
        Host.Dispose();
        content.Dispose();
    }

    static byte[] Model()
    {
        var model = ModelRoot.CreateModel();
        var hips = model.UseScene(0).CreateNode("hips");
        // The hands are rolled differently, as the bones of a real rig are.
        var leftRoll = Quaternion.CreateFromYawPitchRoll(0.3f, 1, 2);
        var left = Hand("Bip001 L Hand", 1, leftRoll);
        Hand("Bip001 R Hand", -1, Quaternion.CreateFromYawPitchRoll(-2, 0.4f, 0));

        var unitUp = Vector3.UnitY / Gltf.UnitsPerMetre;
        Lift("Rise", 1, 0, 1);
        Lift("Still", 2, 0, 0);
        Lift("High", 0.5f, 4, 4);
        var swing = Quaternion.CreateFromAxisAngle(Vector3.UnitY, -MathF.PI / 2) * leftRoll;
        model.CreateAnimation("Swing")
            .CreateRotationChannel(left, new Dictionary<float, Quaternion> { [0] = leftRoll, [1] = swing });
        return [.. model.WriteGLB()];

        Node Hand(string name, float side, Quaternion roll)
        {
            var hand = hips.CreateNode(name);
            var outwards = new Vector3(side / Gltf.UnitsPerMetre, 0, 0);
            hand.LocalTransform = new(Vector3.One, roll, outwards);
            var tip = hand.CreateNode($"{name} tip");
            tip.LocalTransform = new(Vector3.One, Quaternion.Identity, Quaternion.Conjugate(roll).Rotate(outwards));
            return hand;
        }

        void Lift(string name, float seconds, float from, float to) => model.CreateAnimation(name).CreateTranslationChannel(
            hips, new Dictionary<float, Vector3> { [0] = from * unitUp, [seconds] = to * unitUp });
    }
}

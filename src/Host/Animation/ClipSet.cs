namespace Linxi.Host;

/// <summary>The animations of a .glb file.</summary>
public sealed class ClipSet : IAsset<ClipSet>
{
    const float FramesPerSecond = 30;

    readonly Dictionary<string, AnimationClip> clips = [];
    readonly bool[] animated;

    /// <param name="bones">The names of the bones. A word "L" or "R" in a name marks its side.</param>
    internal ClipSet(string[] bones)
    {
        Bones = bones;
        MirroredBones = [.. bones.Select(MirroredBone)];
        animated = new bool[bones.Length];

        int MirroredBone(string name, int bone) =>
            Array.IndexOf(bones, MirroredName(name)) is >= 0 and var mirrored ? mirrored : bone;
    }

    public static string[] Extensions { get; } = [".glb"];
    public static string Folder => "Clips";

    public IEnumerable<string> Names => clips.Keys;
    internal string[] Bones { get; }

    /// <summary>The mirror image of each bone: the one on the other side of the body, or itself if there is none.</summary>
    internal int[] MirroredBones { get; }

    public static ClipSet Read(ContentFile file) => DecodeCache.GetOrDecode(file, Decode);

    /// <summary>Creates a set of one clip, which moves a bone along a direction by the values of a curve.</summary>
    public static ClipSet Moving(string name, string bone, Vector3 direction, Curve curve)
    {
        float length = curve.Keys[^1].Time;
        int frames = Math.Max(1, (int)MathF.Ceiling(length * FramesPerSecond));
        var offsets = Enumerable.Range(0, frames + 1).Select(frame => direction * curve.Evaluate(length * frame / frames));
        var set = new ClipSet([bone]);
        set.Add(name, length, [(0, [.. offsets.Select(offset => BonePose.Rest with { Translation = offset })])]);
        return set;
    }

    public AnimationClip? Find(string name) => clips.GetValueOrDefault(name);

    internal bool IsAnimated(int bone) => animated[bone];

    internal void Add(string name, float length, (int Bone, BonePose[] Poses)[] tracks)
    {
        clips[name] = new AnimationClip(this, name, length, tracks);
        foreach (var (bone, _) in tracks)
            animated[bone] = true;
    }

    /// <summary>Decodes a file on another thread, ahead of its use.</summary>
    internal static void DecodeAhead(string path, ContentFile requester)
    {
        if (Assets.Locate<ClipSet>(path, requester) is { } file && !file.Holds<ClipSet>()) DecodeCache.DecodeAhead(file, Decode);
    }

    static ClipSet Decode(byte[] file) => ClipImporter.Import(Gltf.Open(file));

    static string MirroredName(string name) =>
        string.Join(' ', name.Split(' ').Select(word => word switch { "L" => "R", "R" => "L", _ => word }));
}

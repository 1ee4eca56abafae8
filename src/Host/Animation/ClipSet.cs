namespace Linxi.Host;

/// <summary>The animations of a .glb file.</summary>
public sealed class ClipSet : IAsset<ClipSet>
{
    readonly Dictionary<string, AnimationClip> clips = [];
    readonly bool[] animated;

    /// <param name="bones">A word "L" or "R" in a name tells its side.</param>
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

    /// <summary>For each bone, the one on the other side of the body; itself if there is none.</summary>
    internal int[] MirroredBones { get; }

    public static ClipSet Read(ContentFile file) => DecodeCache.GetOrDecode(file, bytes => ClipImporter.Import(Gltf.Open(bytes)));

    public AnimationClip? Find(string name) => clips.GetValueOrDefault(name);

    internal bool IsAnimated(int bone) => animated[bone];

    internal void Add(string name, float length, (int Bone, BonePose[] Poses)[] tracks)
    {
        clips[name] = new AnimationClip(this, name, length, tracks);
        foreach (var (bone, _) in tracks)
            animated[bone] = true;
    }

    static string MirroredName(string name) =>
        string.Join(' ', name.Split(' ').Select(word => word switch { "L" => "R", "R" => "L", _ => word }));
}

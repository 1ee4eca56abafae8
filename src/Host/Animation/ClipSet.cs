namespace Linxi.Host;

/// <summary>The animations of a .glb file.</summary>
public sealed class ClipSet : IAsset<ClipSet>
{
    readonly Dictionary<string, AnimationClip> clips = [];
    readonly bool[] moves;

    /// <param name="bones">Left and right are told by a word "L" or "R" in the name.</param>
    internal ClipSet(string[] bones)
    {
        Bones = bones;
        Twins = [.. bones.Select((name, index) => Array.IndexOf(bones, OtherSide(name)) is >= 0 and var twin ? twin : index)];
        moves = new bool[bones.Length];
    }

    public static string[] Extensions { get; } = [".glb"];
    public static string Folder => "Clips";

    public IEnumerable<string> Names => clips.Keys;
    internal string[] Bones { get; }

    /// <summary>For each bone, the one that takes its motion in a mirror: its twin, or itself.</summary>
    internal int[] Twins { get; }

    public static ClipSet Read(ContentFile file) => Decoded.From(file, bytes => ClipImporter.Import(Gltf.Open(bytes)));

    public AnimationClip? Find(string name) => clips.GetValueOrDefault(name);

    internal bool Moves(int bone) => moves[bone];

    internal void Add(string name, float length, (int Bone, BonePose[] Poses)[] tracks)
    {
        clips[name] = new AnimationClip(this, name, length, tracks);
        foreach (var (bone, _) in tracks)
            moves[bone] = true;
    }

    static string OtherSide(string name) =>
        string.Join(' ', name.Split(' ').Select(word => word switch { "L" => "R", "R" => "L", _ => word }));
}

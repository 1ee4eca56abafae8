/*
 * Stores the precalculated pieces of a pattern as bytes and reads them back. ToBytes writes the
 * magic number, the fingerprint, the lists and the meshes, then appends a SHA-256 hash of all
 * that. Read compares the hash and the magic number before it parses the rest. The format has no
 * names or tags, so each reader and its writer must keep the same order and the same number types.
 */
using System.Security.Cryptography;

namespace Linxi.Game;

/// <summary>A ".pieces" file: the precalculated polygons, groups and meshes of the pattern of the same name.</summary>
public sealed class ShatterMeshes : IAsset<ShatterMeshes>
{
    const uint Magic = 0x31534350;

    /// <summary>
    /// PatternTool takes the first entry as the ending of the files it writes.
    /// </summary>
    public static string[] Extensions { get; } = [".pieces"];

    public required ulong Fingerprint { get; init; }
    public required List<PolyStruct> Polygons { get; init; }
    public required List<PolyStruct> Groups { get; init; }

    public required MeshStruct Intact { get; init; }

    /// <summary>The frame that stays, if the border doesn't break.</summary>
    public required MeshStruct? precalculateBorderMesh { get; init; }

    /// <summary>For each polygon a mesh for each layer; none for a frame that stays.</summary>
    public required List<List<MeshStruct>> precalculateBreaksMesh { get; init; }

    /// <summary>One mesh for each group.</summary>
    public required List<MeshStruct> precalculateBigBreaksMesh { get; init; }

    /// <summary>Reads a file. The checksum at its end keeps damaged meshes out of a mission.</summary>
    public static ShatterMeshes Read(ContentFile file)
    {
        byte[] bytes = file.ReadBytes();
        // A file shorter than a hash gives 0 instead of a negative end. Its 20 bytes, say, then
        // can't equal a hash of 32, and it is rejected before the reader touches it.
        int end = Math.Max(0, bytes.Length - SHA256.HashSizeInBytes);
        using var reader = new BinaryReader(new MemoryStream(bytes));
        if (!bytes.AsSpan(end).SequenceEqual(SHA256.HashData(bytes.AsSpan(0, end))) || reader.ReadUInt32() != Magic)
            throw new FormatException("the pieces of a pattern, whole");
        // Initializers run from top to bottom, so their order here is the order of the file and
        // must match ToBytes.
        return new ShatterMeshes
        {
            Fingerprint = reader.ReadUInt64(),
            Polygons = List(reader, Loop),
            Groups = List(reader, Loop),
            Intact = Mesh(reader),
            precalculateBorderMesh = List(reader, Mesh).FirstOrDefault(),
            precalculateBreaksMesh = List(reader, layers => List(layers, Mesh)),
            precalculateBigBreaksMesh = List(reader, Mesh),
        };
    }

    public byte[] ToBytes()
    {
        var bytes = new MemoryStream();
        using var writer = new BinaryWriter(bytes);
        writer.Write(Magic);
        writer.Write(Fingerprint);
        Write(writer, Polygons, Write);
        Write(writer, Groups, Write);
        Write(writer, Intact);
        // An optional mesh is stored as a list of none or one. Null becomes a count of 0, from
        // which FirstOrDefault in Read makes null again.
        Write<MeshStruct>(writer, precalculateBorderMesh == null ? [] : [precalculateBorderMesh], Write);
        Write(writer, precalculateBreaksMesh, static (writer, layers) => Write(writer, layers, Write));
        Write(writer, precalculateBigBreaksMesh, Write);
        byte[] content = bytes.ToArray();
        // The hash covers everything before it, the magic number included, and Read finds it by
        // its fixed length at the end.
        return [.. content, .. SHA256.HashData(content)];
    }

    static List<T> List<T>(BinaryReader reader, Func<BinaryReader, T> read)
    {
        // The count stands before the items, so the delegate must consume exactly the bytes of one
        // item, or all that follows shifts. Lists nest this way too, as with the layers of each
        // polygon.
        int count = reader.ReadInt32();
        List<T> items = [];
        for (int i = 0; i < count; i++)
            items.Add(read(reader));
        return items;
    }

    static void Write<T>(BinaryWriter writer, ICollection<T> items, Action<BinaryWriter, T> write)
    {
        writer.Write(items.Count);
        foreach (var item in items)
            write(writer, item);
    }

    static PolyStruct Loop(BinaryReader reader) => new(List(reader, static reader => reader.ReadInt32()));

    static void Write(BinaryWriter writer, PolyStruct loop) =>
        Write(writer, loop.edgeIndex, static (writer, index) => writer.Write(index));

    /// <summary>
    /// Arguments are evaluated as written, which makes this the order of the fields in the file.
    /// </summary>
    static MeshStruct Mesh(BinaryReader reader) => new(
        centerPoint: Vector(reader),
        vertex: [.. List(reader, Vector)],
        uv: [.. List(reader, static reader => new Vector2(reader.ReadSingle(), reader.ReadSingle()))],
        triangle: [.. List(reader, static reader => (int)reader.ReadUInt16())],
        weight: reader.ReadSingle());

    static void Write(BinaryWriter writer, MeshStruct mesh)
    {
        Write(writer, mesh.centerPoint);
        Write(writer, mesh.vertex, Write);
        Write(writer, mesh.uv, static (writer, uv) =>
        {
            writer.Write(uv.X);
            writer.Write(uv.Y);
        });
        // Two bytes for each index, matched by ReadUInt16 in Mesh, leave room for 0 to 65535.
        Write(writer, mesh.triangle, static (writer, index) => writer.Write((ushort)index));
        writer.Write(mesh.weight);
    }

    static Vector3 Vector(BinaryReader reader) => new(reader.ReadSingle(), reader.ReadSingle(), reader.ReadSingle());

    static void Write(BinaryWriter writer, Vector3 vector)
    {
        writer.Write(vector.X);
        writer.Write(vector.Y);
        writer.Write(vector.Z);
    }
}

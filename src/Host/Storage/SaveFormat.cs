/*
 * Turns the dictionary of stored values into the bytes of a save and back. Encode writes the
 * magic, the number of entries, each entry as key, type byte and value, and last a checksum of all
 * before it. Decode checks magic and checksum before it parses, then reads in the same order, so
 * the two must change together.
 */
using System.Runtime.InteropServices;

namespace Linxi.Host;

/// <summary>Magic bytes, the entries and a checksum. Strings are raw UTF-16, so that invalid surrogates survive.</summary>
static class SaveFormat
{
    /// <summary>
    /// These numbers, 0 to 2, are stored in saves: reordering the names would misread existing
    /// ones.
    /// </summary>
    enum ValueType : byte { Text, Int, Float }

    static ReadOnlySpan<byte> Magic => "PREFS1\n"u8;

    public static byte[] Encode(Dictionary<string, object> values)
    {
        var stream = new MemoryStream();
        var writer = new BinaryWriter(stream);
        writer.Write(Magic);
        writer.Write(values.Count);
        foreach (var (key, value) in values)
        {
            WriteText(writer, key);
            writer.Write((byte)(value is string ? ValueType.Text : value is int ? ValueType.Int : ValueType.Float));
            if (value is string text) WriteText(writer, text);
            else if (value is int integer) writer.Write(integer);
            else writer.Write((float)value);
        }
        writer.Write(Checksum(stream.GetBuffer().AsSpan(0, (int)stream.Length)));
        return stream.ToArray();
    }

    /// <summary>Parses a save. Null when the bytes are not exactly what was written.</summary>
    public static Dictionary<string, object>? Decode(byte[] bytes)
    {
        int end = bytes.Length - sizeof(uint);
        // The shortest input that gets past the length check has 11 bytes: 7 of magic and 4 of
        // checksum.
        if (end < Magic.Length || !bytes.AsSpan().StartsWith(Magic)) return null;
        if (BitConverter.ToUInt32(bytes, end) != Checksum(bytes.AsSpan(0, end))) return null;

        var reader = new BinaryReader(new MemoryStream(bytes[Magic.Length..end]));
        var values = new Dictionary<string, object>();
        for (int left = reader.ReadInt32(); left > 0; left--)
        {
            // C# evaluates the index first, so the key is read before the type byte, as Encode
            // wrote them.
            values[ReadText(reader)] = (ValueType)reader.ReadByte() switch
            {
                ValueType.Text => ReadText(reader),
                ValueType.Int => reader.ReadInt32(),
                _ => reader.ReadSingle(),
            };
        }
        return values;
    }

    static void WriteText(BinaryWriter writer, string text)
    {
        // The length counts chars, not bytes: "ab" is stored as 2 and then four bytes, so ReadText
        // doubles it.
        writer.Write7BitEncodedInt(text.Length);
        writer.Write(MemoryMarshal.AsBytes(text.AsSpan()));
    }

    static string ReadText(BinaryReader reader) =>
        new(MemoryMarshal.Cast<byte, char>(reader.ReadBytes(reader.Read7BitEncodedInt() * sizeof(char))));

    static uint Checksum(ReadOnlySpan<byte> bytes)
    {
        uint sum = uint.MaxValue;
        foreach (byte value in bytes)
            sum = BitOperations.Crc32C(sum, value);
        return sum;
    }
}

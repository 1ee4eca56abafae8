using System.IO.MemoryMappedFiles;
using static StbTrueTypeSharp.StbTrueType;

namespace Linxi.Host;

/// <summary>One font file. Measures are in font sizes.</summary>
sealed unsafe class Typeface
{
    readonly stbtt_fontinfo info;
    readonly float unit;

    Typeface(stbtt_fontinfo info)
    {
        this.info = info;
        unit = stbtt_ScaleForMappingEmToPixels(info, 1);
    }

    /// <summary>Null when the file is missing or no font. Of a collection it takes the first face.</summary>
    public static Typeface? Open(string path)
    {
        const int ShortestFile = 16;
        if (!File.Exists(path) || new FileInfo(path).Length <= ShortestFile) return null;
        byte* bytes = MapForGood(path);
        int offset = stbtt_GetFontOffsetForIndex(bytes, 0);
        var info = new stbtt_fontinfo();
        return offset >= 0 && stbtt_InitFont(info, bytes, offset) != 0 ? new Typeface(info) : null;
    }

    /// <summary>0 when the face lacks the character.</summary>
    public int IndexOf(int character) => stbtt_FindGlyphIndex(info, character);

    public float Advance(int index)
    {
        int advance, bearing;
        stbtt_GetGlyphHMetrics(info, index, &advance, &bearing);
        return advance * unit;
    }

    public float Kerning(int left, int right) => stbtt_GetGlyphKernAdvance(info, left, right) * unit;

    public GlyphBitmap Draw(int index, float pixelsX, float pixelsY, int marginX, int marginY)
    {
        int left, top, right, bottom;
        stbtt_GetGlyphBitmapBox(info, index, unit * pixelsX, unit * pixelsY, &left, &top, &right, &bottom);
        var bitmap = new GlyphBitmap(left - marginX, top - marginY, right - left + 2 * marginX, bottom - top + 2 * marginY);
        fixed (byte* corner = &bitmap.Pixels[marginY * bitmap.Width + marginX])
            stbtt_MakeGlyphBitmap(info, corner, right - left, bottom - top, bitmap.Width, unit * pixelsX, unit * pixelsY, index);
        return bitmap;
    }

    // Of a font's ten megabytes only the glyphs that are shown come into memory. The pointer is never released.
    static byte* MapForGood(string path)
    {
        using var file = MemoryMappedFile.CreateFromFile(
            File.OpenRead(path), mapName: null, capacity: 0,
            MemoryMappedFileAccess.Read, HandleInheritability.None, leaveOpen: false);
        using var view = file.CreateViewAccessor(0, 0, MemoryMappedFileAccess.Read);
        byte* bytes = null;
        view.SafeMemoryMappedViewHandle.AcquirePointer(ref bytes);
        return bytes;
    }
}

using System.IO.MemoryMappedFiles;
using static StbTrueTypeSharp.StbTrueType;

namespace Linxi.Host;

/// <summary>A font file. Metrics are in ems.</summary>
sealed unsafe class Typeface
{
    readonly stbtt_fontinfo info;
    readonly float unitsToEm;

    Typeface(stbtt_fontinfo info)
    {
        this.info = info;
        unitsToEm = stbtt_ScaleForMappingEmToPixels(info, 1);
    }

    /// <summary>Opens a font file; null if it is missing or not a font. Of a collection it takes the first face.</summary>
    public static Typeface? Open(string path)
    {
        const int ShortestFile = 16;
        if (!File.Exists(path) || new FileInfo(path).Length <= ShortestFile) return null;
        byte* bytes = MapFile(path);
        int offset = stbtt_GetFontOffsetForIndex(bytes, 0);
        var info = new stbtt_fontinfo();
        return offset >= 0 && stbtt_InitFont(info, bytes, offset) != 0 ? new Typeface(info) : null;
    }

    /// <summary>The glyph index of a character; 0 when the face lacks it.</summary>
    public int IndexOf(int character) => stbtt_FindGlyphIndex(info, character);

    public float Advance(int index)
    {
        int advance, bearing;
        stbtt_GetGlyphHMetrics(info, index, &advance, &bearing);
        return advance * unitsToEm;
    }

    public float Kerning(int left, int right) => stbtt_GetGlyphKernAdvance(info, left, right) * unitsToEm;

    public GlyphBitmap Draw(int index, float pixelsX, float pixelsY, int marginX, int marginY)
    {
        int left, top, right, bottom;
        stbtt_GetGlyphBitmapBox(info, index, unitsToEm * pixelsX, unitsToEm * pixelsY, &left, &top, &right, &bottom);
        var bitmap = new GlyphBitmap(left - marginX, top - marginY, right - left + 2 * marginX, bottom - top + 2 * marginY);
        fixed (byte* firstPixel = &bitmap.Pixels[marginY * bitmap.Width + marginX])
        {
            stbtt_MakeGlyphBitmap(info, firstPixel, right - left, bottom - top, bitmap.Width,
                unitsToEm * pixelsX, unitsToEm * pixelsY, index);
        }
        return bitmap;
    }

    // Memory-mapped, so that only the pages of glyphs in use are loaded. The mapping is never released.
    static byte* MapFile(string path)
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

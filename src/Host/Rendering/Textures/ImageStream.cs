namespace Linxi.Host;

/// <summary>The bytes of an image. The decoder skips by lengths in the file, and would hang if it got past the end.</summary>
sealed class ImageStream(byte[] file) : MemoryStream(file)
{
    public override long Position { get => base.Position; set => base.Position = Math.Min(value, Length); }

    public override long Seek(long offset, SeekOrigin origin) => Position = base.Seek(offset, origin);
}

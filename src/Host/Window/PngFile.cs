using SDL;
using static SDL.SDL3;

namespace Linxi.Host;

/// <summary>Writes pictures to the disk.</summary>
public static unsafe class PngFile
{
    /// <summary>The picture's alpha is left out.</summary>
    public static void Save(Texture picture, string path)
    {
        fixed (byte* pixels = picture.Pixels)
        {
            var format = SDL_PixelFormat.SDL_PIXELFORMAT_XBGR8888;
            var surface = SDL_CreateSurfaceFrom(picture.Width, picture.Height, format, (nint)pixels, picture.Width * 4);
            bool saved = SDL_SavePNG(surface, path);
            SDL_DestroySurface(surface);
            if (!saved) throw new IOException(SDL_GetError());
        }
    }
}

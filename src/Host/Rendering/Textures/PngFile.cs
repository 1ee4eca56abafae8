/*
 * Writes a texture to a PNG through an SDL surface that borrows the pinned pixels, so it is
 * destroyed before the pin ends.
 */
using SDL;
using static SDL.SDL3;

namespace Linxi.Host;

public static unsafe class PngFile
{
    /// <summary>Saves a texture without its alpha channel.</summary>
    public static void Save(Texture image, string path)
    {
        fixed (byte* pixels = image.Pixels)
        {
            // In little-endian memory: R, G, B, then an ignored byte.
            var format = SDL_PixelFormat.SDL_PIXELFORMAT_XBGR8888;
            var surface = SDL_CreateSurfaceFrom(image.Width, image.Height, format, (nint)pixels, image.Width * 4);
            bool saved = SDL_SavePNG(surface, path);
            SDL_DestroySurface(surface);
            if (!saved) throw new IOException(SDL_GetError());
        }
    }
}

using Linxi.Game;

namespace Linxi.Desktop;

/// <summary>
/// Takes screenshots of every menu screen in each language and window shape, and makes a contact sheet of each set.
/// </summary>
sealed class ScreenAlbum(GameWindow window, string folder)
{
    const int Columns = 6, Shrink = 4;

    /// <summary>The size at which the hidden window is created. It can only be made smaller.</summary>
    public static readonly (int Width, int Height) LargestSize = (1680, 720);

    static readonly (int Width, int Height)[] sizes = [(960, 720), (1280, 720), LargestSize];

    public void Make()
    {
        Profile.LoadAll();
        SampleProfile.Take(SampleProfile.Rich);
        foreach (var (width, height) in sizes)
            foreach (string language in WordResources.Languages)
            {
                window.Resize(width, height);
                Profile.Language = language;
                Scenes.Load(MenuLoader.SceneName);
                Step(60);
                var pictures = ScreenGallery.Names.Where(ScreenGallery.HasScreen)
                    .Select(name => Take(name, $"{name}-{language}-{width}x{height}")).ToList();
                PngFile.Save(Sheet(pictures), Path.Combine(folder, $"sheet-{language}-{width}x{height}.png"));
            }
    }

    static void Step(int count)
    {
        for (int i = 0; i < count; i++)
            Engine.Step();
    }

    Texture Take(string screen, string name)
    {
        ScreenGallery.Show(screen);
        Step(100);
        window.Draw();
        var picture = Graphics.ReadBack()!;
        PngFile.Save(picture, Path.Combine(folder, name + ".png"));
        // Otherwise every later dialog would show the adverts.
        HouseBannerAdSource.Replace([], featured: null);
        do
        {
            ScreenGallery.Close();
            Step(30);
        }
        // A slot machine that is left while it turns tells its prize afterwards.
        while (Boxes.Open.Count > 0);
        return picture;
    }

    static Texture Sheet(List<Texture> pictures)
    {
        int width = pictures[0].Width / Shrink, height = pictures[0].Height / Shrink;
        int rows = (pictures.Count + Columns - 1) / Columns;
        byte[] pixels = new byte[Columns * width * rows * height * 4];
        foreach (var (index, picture) in pictures.Index())
            for (int y = 0; y < height; y++)
                for (int x = 0; x < width; x++)
                    for (int channel = 0; channel < 4; channel++)
                    {
                        int to = ((index / Columns * height + y) * Columns + index % Columns) * width + x;
                        pixels[to * 4 + channel] = Average(picture, x * Shrink, y * Shrink, channel);
                    }
        var sheet = new Texture(Columns * width, rows * height);
        sheet.Write(0, 0, sheet.Width, sheet.Height, pixels);
        return sheet;
    }

    static byte Average(Texture picture, int left, int top, int channel)
    {
        int sum = 0;
        for (int y = top; y < top + Shrink; y++)
            for (int x = left; x < left + Shrink; x++)
                sum += picture.Pixels[(y * picture.Width + x) * 4 + channel];
        return (byte)(sum / (Shrink * Shrink));
    }
}

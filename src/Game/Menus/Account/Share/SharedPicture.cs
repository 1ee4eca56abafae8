/*
 * Tell opens a box with the file's path as its detail, and Show, on the panel in that box, loads
 * the picture from this path.
 */
namespace Linxi.Game;

/// <summary>Shows a saved picture and the path of its file.</summary>
public sealed class SharedPicture : BoxPanel
{
    const float Margin = 6;

    public Image picture;
    public Sprite frame;

    public static void Tell(string file) => new Box
    {
        Title = WordResources.GetWord("share_saved"),
        Text = WordResources.Format("share_saved_text", file),
        Panel = "Menu/Dialogs/SharedPicture",
        PanelDetail = file,
        Ok = WordResources.GetWord("box_ok"),
    }.Show();

    public override void Show(string detail)
    {
        if (!File.Exists(detail)) return;
        picture.Texture = DownloadedImage.ToTexture(Path.GetFileName(detail), File.ReadAllBytes(detail));
        // The height stays and the width follows the proportions: at a height of 300, a picture of
        // 1920 by 1080 becomes about 533 wide.
        picture.Size = picture.Size with { X = picture.Size.Y * picture.Texture.Width / picture.Texture.Height };
        frame.Size = picture.Size + new Vector2(Margin);
    }
}

namespace Linxi.Game;

/// <summary>Shows lettering that is drawn for each language: the textures of that name with "_English" and so on.</summary>
public sealed class LocalizedPicture : LocalizedText
{
    public Image image;

    /// <summary>Loads the texture for the language. The picture keeps its height, and its width follows.</summary>
    public override void ResetLanguage()
    {
        image.Texture = Assets.Get<Texture>($"{key}_{WordResources.Language}")
            ?? Assets.Get<Texture>($"{key}_{WordResources.Fallback}");
        if (image.Texture is { } picture) image.Size = image.Size with { X = image.Size.Y * picture.Width / picture.Height };
    }
}

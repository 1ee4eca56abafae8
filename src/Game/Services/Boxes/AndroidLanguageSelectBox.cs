namespace Linxi.Game;

/// <summary>Lets the player choose between English and the system's language.</summary>
public static class AndroidLanguageSelectBox
{
    static string SystemLanguage => ProfileLanguageConfigs.Find(Engine.Options.SystemLanguage) ?? WordResources.Fallback;

    public static void Show(Action submit)
    {
        string targetLan = SystemLanguage;
        new Box
        {
            Title = WordResources.GetWord("box_language", targetLan),
            Text = WordResources.GetWord("box_language_text", targetLan) + "\nEnglish Is Recommended !!",
            Picture = "icon_globe",
            Ok = WordResources.Fallback,
            Cancel = GetLanguageName(),
            Accepted = () => Choose(WordResources.Fallback),
            Cancelled = () => Choose(targetLan),
        }.Show();

        void Choose(string language)
        {
            Profile.Language = language;
            Profile.UpdateBase();
            submit();
        }
    }

    /// <summary>
    /// The name of the system's language, written in that language; English for a language that the game doesn't know.
    /// </summary>
    public static string GetLanguageName() =>
        ProfileLanguageConfigs.LanguagesAppearance[ProfileLanguageConfigs.GetIndex(SystemLanguage)];
}

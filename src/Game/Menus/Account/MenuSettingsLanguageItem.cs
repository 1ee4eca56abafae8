namespace Linxi.Game;

/// <summary>A language with its flag, named in itself. In the list, the current one has a tick and the focus.</summary>
public sealed class MenuSettingsLanguageItem : Component
{
    public Sprite iconSprite;
    public Label label;
    public SceneObject? checkObj;

    string language = "";

    public void Set(string name)
    {
        language = name;
        iconSprite.Image = $"flag_{name}";
        label.Text = ProfileLanguageConfigs.LanguagesAppearance[ProfileLanguageConfigs.GetIndex(name)];
        checkObj?.Active = name == Profile.Language;
        Owner.Get<Button>()?.Default = name == Profile.Language;
    }

    public void ClickItem() => Owner.GetAbove<MenuSettingsLanguage>()!.Choose(language);
}

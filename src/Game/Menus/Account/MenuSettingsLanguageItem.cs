namespace Linxi.Game;

/// <summary>A language, written in itself.</summary>
public sealed class MenuSettingsLanguageItem : Component
{
    public Label label;
    public SceneObject checkObj;

    string language = "";

    public void Set(string name)
    {
        language = name;
        label.Text = ProfileLanguageConfigs.LanguagesAppearance[ProfileLanguageConfigs.GetIndex(name)];
        checkObj.Active = Owner.Require<Button>().Default = name == Profile.Language;
    }

    public void ClickItem() => Owner.GetAbove<MenuSettingsLanguage>()!.Choose(language);
}

namespace Linxi.Game;

/// <summary>The pop-up in which the player chooses a language.</summary>
[MenuScreen(1005, "language")]
public sealed class MenuSettingsLanguage : MenuPopup
{
    public RowList list;

    public override void Refresh() =>
        list.Show<MenuSettingsLanguageItem, string>(WordResources.Languages, static (row, language) => row.Set(language));

    public void Choose(string language)
    {
        AudioManager.INSTANCE.Play("UI/button2");
        if (language == Profile.Language) return;
        Profile.Language = language;
        Profile.UpdateBase();
        Menu.INSTANCE!.ResetLanguage();
    }
}

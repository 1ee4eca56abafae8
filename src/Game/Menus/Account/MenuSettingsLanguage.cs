namespace Linxi.Game;

/// <summary>The pop-up in which the player chooses a language.</summary>
[MenuScreen(1005, "language")]
public sealed class MenuSettingsLanguage : MenuPopup
{
    const int MostRows = 7;
    const float ListMargin = 16;

    public RowList list;
    public DraggablePanel scroll;
    public Sprite back;

    public override void Refresh()
    {
        list.Show<MenuSettingsLanguageItem, string>(WordResources.Languages, static (row, language) => row.Set(language));
        Fit(Math.Min(WordResources.Languages.Count, MostRows));
    }

    public void Choose(string language)
    {
        AudioManager.INSTANCE.Play("UI/button2");
        if (language == Profile.Language) return;
        Profile.Language = language;
        Profile.UpdateBase();
        Menu.INSTANCE!.ResetLanguage();
    }

    /// <summary>Makes the window and its list, which begin at the top, as high as that many rows.</summary>
    void Fit(int rows)
    {
        var panel = scroll.Owner.Require<Panel>();
        float growth = rows * list.grid.Cell.Y + ListMargin - panel.Clip.W;
        panel.Clip += new Vector4(0, -growth / 2, 0, growth);
        back.Size += new Vector2(0, growth);

        // A list that scrolls lies at the edge of its view, which cuts the frame of the first row.
        scroll.Axes = WordResources.Languages.Count > rows ? Vector2.UnitY : Vector2.Zero;
        window.LocalPosition = new(0, back.Size.Y / 2, 0);
    }
}

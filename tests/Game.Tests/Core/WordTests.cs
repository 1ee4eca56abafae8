using System.Text.RegularExpressions;

namespace Linxi.Game.Tests;

public sealed class WordTests
{
    const string Table = "GameData/Localization/word";

    [Fact]
    public void Every_row_is_there_once_in_English_and_Chinese_with_the_same_blanks_in_all_languages_and_can_be_drawn()
    {
        using var run = new GameRun();
        var table = TextTable.Open(Table, '\t')!;
        var rows = Enumerable.Range(1, table.Count - 1).Select(table.Row).Where(row => row.Length > 0).ToList();
        Assert.Equal(["English", "Chinese"], WordResources.Languages.Take(2));
        Assert.Empty(rows.CountBy(row => row[0]).Where(key => key.Value > 1).Select(key => key.Key));
        Assert.Empty(WordResources.Languages.Except(ProfileLanguageConfigs.Languages));
        Assert.Empty(rows.Where(row => row.Take(3).Any(string.IsNullOrWhiteSpace)).Select(row => row[0]));
        Assert.Empty(rows.Where(row => row.Skip(1).Where(text => text != "").DistinctBy(Blanks).Count() > 1).Select(row => row[0]));
        Assert.DoesNotContain(rows.SelectMany(row => row.Skip(1)).SelectMany(text => text.EnumerateRunes()).Distinct(),
            letter => Fonts.Find(Font.Text, letter.Value).Index == 0);

        // The text font draws these as wide as a Chinese character.
        Assert.Empty(rows.Where(row => row[1].IndexOfAny(['…', '“', '”', '‘', '’', '—']) >= 0).Select(row => row[0]));

        static string Blanks(string text) => string.Concat(Regex.Matches(text, @"\{\d").Select(blank => blank.Value).Order());
    }

    [Fact]
    public void The_catalogues_and_tips_have_their_words()
    {
        using var run = new GameRun();
        var items = ProfileItemConfigs.itemDataList.SelectMany(item => new[] { item.desc, item.intro });
        var missions = StgDataMapResource.INSTANCE.dataMap.SelectMany(map => map.mainLine.datas)
            .Select(mission => mission.descriptionkey);
        Assert.All(items.Concat(missions), key => Assert.NotEmpty(WordResources.GetWord(key)));
        Assert.All(Enumerable.Range(0, 40), _ => Assert.NotEmpty(LoadingWords.GetWord()));
        string[] classes = [WordResources.GetWord("gun_class_Sniper"), WordResources.GetWord("gun_class_All"), "AWP"];
        Assert.Equal(classes, new[] { "Sniper", "All", "AWP" }.Select(ProfileGunConfigs.GetGunString));
    }

    [Theory]
    [InlineData("\n")]
    [InlineData("\r\n")]
    public void English_stands_in_and_a_broken_row_is_named(string lineEnd)
    {
        string[] lines = ["key\tEnglish\tChinese", "k1\tHello\t", "k1\tAgain\t再", "", "k2\tShort", "k3\tYes\t是"];
        using var run = new GameRun((Table + ".tsv", string.Join(lineEnd, lines)));
        Assert.Equal(["Hello", "", "是"], new[] { "k1", "k2", "k3" }.Select(key => WordResources.GetWord(key, "Chinese")));
        Assert.Equal("Yes", WordResources.GetWord("k3", "Thai"));
        Assert.StartsWith($"content/{Table}.tsv:5: ", Assert.Single(run.TakeErrors()));
    }

    [Fact]
    public void Another_column_of_the_table_is_another_language()
    {
        using var run = new GameRun((Table + ".tsv", "key\tEnglish\tFrench\nyes\tYes\tOui\nno\tNo\t"));
        Assert.Equal(["en", "fr"], ProfileLanguageConfigs.SpokenCodes);
        Assert.Equal(("French", null), (ProfileLanguageConfigs.Find("fr_CA.UTF-8"), ProfileLanguageConfigs.Find("zh")));
        Assert.Equal(["Oui", "No"], new[] { "yes", "no" }.Select(key => WordResources.GetWord(key, "French")));
    }

    [Fact]
    public void Localized_labels_follow_a_change_of_language_there_and_back()
    {
        using var run = new GameRun((Table + ".tsv", "key\tEnglish\tRussian\nyes\tYes\tДа"), ("Screen.xml", """
            <UICamera>
              <Label name="plain" size="20"> <LocalizeSelf key="yes" normalLabel="." isUpper="true"/> </Label>
              <LocalizationLabel name="lettering" key="yes" newLabel="other" suffix="!"/>
              <Label name="other"/>
            </UICamera>
            """));
        var screen = Assets.Get<Template>("Screen")!.Copy();
        var (plain, other) = (screen.Find("plain")!.Require<Label>(), screen.Find("other")!.Require<Label>());

        Speak("Russian");
        Assert.Equal(("ДА", new Vector3(14, 17, 1)), (plain.Text, plain.Owner.LocalScale));
        Assert.Equal(("Да!", true, false), (other.Text, other.Owner.Active, screen.Find("lettering")!.Active));
        Speak("English");
        Assert.Equal(("YES", new Vector3(20, 20, 1)), (plain.Text, plain.Owner.LocalScale));
        Assert.Equal((false, true), (other.Owner.Active, screen.Find("lettering")!.Active));

        void Speak(string language)
        {
            Profile.Language = language;
            screen.GetAllBelow<LocalizedText>().ForEach(text => text.ResetLanguage());
        }
    }

    [Fact]
    public void Every_mission_has_a_title_and_its_pictures()
    {
        using var run = new GameRun();
        Assert.All(MissionChoice.All, mission =>
        {
            Assert.NotEmpty(WordResources.GetWord(mission.Config.TitleKey));
            Assert.NotNull(Assets.Get<Texture>(mission.Config.PosterPath));
            // A challenge shows its weapon in the list.
            if (mission.Kind != CMissionName.WeaponLearn) Assert.NotNull(Assets.Get<Texture>(mission.Config.CardPath));
        });
    }
}

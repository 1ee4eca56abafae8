using static Linxi.Game.Tests.MenuPlayer;

namespace Linxi.Game.Tests;

public sealed class RateTests
{
    static HeadlessRun Start(string isRewarded)
    {
        var run = new ScriptedServer(url => url.Contains("score_control") ? isRewarded : "0").StartGame();
        Profile.LoadAll();
        run.LoadScene(MenuLoader.SceneName);
        run.Play(0.5f);
        return run;
    }

    static void ReturnFromTheEighthMission(HeadlessRun run)
    {
        MissionReturn.asksForRating = true;
        run.LoadScene(MenuLoader.SceneName);
        run.Play(1);
    }

    [Theory]
    [InlineData(5, "1", 20, 1000)]
    [InlineData(5, "0", 0, 0)]
    [InlineData(4, "1", 0, 0)]
    public void Five_stars_earn_thanks_and_fewer_are_asked_what_to_improve(int stars, string isRewarded, int gems, int coins)
    {
        using var run = Start(isRewarded);
        ReturnFromTheEighthMission(run);
        var (gold, cash) = (Profile.Gold, Profile.Cash);
        Click(run, "okButton");
        Assert.False(Profile.isRated);

        Click(run, $"star{stars}");
        Click(run, "okButton");
        Assert.Equal((true, gems, coins), (Profile.isRated, Profile.Gold - gold, Profile.Cash - cash));
        if (gems > 0) Click(run, "okButton");
        if (stars < 5) Assert.Equal(WordResources.GetWord("dialog_rate_low"), Assert.Single(Boxes.Open).Title);
        else
        {
            Assert.IsType<MenuRate>(Menu.INSTANCE!.Top);
            Press(run, Key.Escape);
            Assert.True(Menu.isTouchable);
        }

        RateController.RatingSubmit("5");
        Assert.Equal((gems, coins), (Profile.Gold - gold, Profile.Cash - cash));
        foreach (var box in Boxes.Open.ToList()) box.Close();
        run.Play(0.5f);
        ReturnFromTheEighthMission(run);
        Assert.Empty(Boxes.Open);
    }

    [Theory]
    [InlineData("", 0)]
    [InlineData("https://example.com/linxi", 1)]
    public void The_thanks_lead_to_the_store_if_the_edition_has_a_page_there(string page, int boxes)
    {
        using var run = Start("0");
        ChinaConfigure.data.storePage = page;
        RateController.RatingSubmit("5");
        run.Play(0.5f);
        Click(run, "rate");
        Assert.IsNotType<MenuRate>(Menu.INSTANCE!.Top);
        Assert.Equal(Enumerable.Repeat(page, boxes), Boxes.Open.Select(box => box.Text));
    }

    [Fact]
    public void What_is_no_number_is_no_answer()
    {
        using var run = Start("1");
        RateController.Show();
        RateController.RatingSubmit("");
        RateController.RatingSubmit("NaN");
        Assert.Equal((false, 0), (Profile.isRated, Profile.Gold));
    }
}

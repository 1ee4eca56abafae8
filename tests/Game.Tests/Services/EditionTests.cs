/*
 * Gives a test game its own wynconfig.txt and checks what the settings come to. Absent keys fall
 * back to defaults, while a mistake or an unusable server address ends in a StartFailure. That
 * failure comes from GameSetup.CheckFiles, which the tests call themselves after GameRun has been
 * made with the bad file.
 */
namespace Linxi.Game.Tests;

public sealed class EditionTests
{
    [Theory]
    [InlineData("", "林溪", true, false)]
    [InlineData("{}", "林溪", true, false)]
    [InlineData("""{"GameName": "Other", "haveThirdPay": false, "aKeyOfAnOlderEdition": 1, "wxCode": " "}""", "Other", false,
        false)]
    [InlineData("""{"wxCode": "wx1"}""", "林溪", true, true)]
    public void What_the_file_lacks_keeps_its_default(string text, string name, bool sellsLargePacks, bool sharesInChats)
    {
        using var run = new GameRun(("wynconfig.txt", text));
        Assert.Equal((name, sellsLargePacks, sharesInChats, Constants.VERSION),
            (ChinaConfigure.GameName, ChinaConfigure.HaveThirdPartPay, Constants.IsShowWxShare, ChinaConfigure.VersionName));
    }

    /// <summary>
    /// A null counts as a mistake, unlike a missing key.
    /// </summary>
    [Theory]
    [InlineData("{\n\"haveQQ\": true,\n\"haveShare\": \"yes\"\n}", 3)]
    [InlineData("{\n\"GameName\": null }", 2)]
    [InlineData("haveQQ = true", 1)]
    public void A_mistake_in_it_stops_the_start_and_names_the_line(string text, int line)
    {
        using var run = new GameRun(("wynconfig.txt", text));
        var failure = Assert.Throws<StartFailure>(GameSetup.CheckFiles);
        Assert.Contains($"line {line}.", failure.Message);
    }

    [Theory]
    [InlineData("server", "http://game.example.org")]
    [InlineData("server", "game.example.org")]
    [InlineData("testServer", "ftp://game.example.org")]
    public void A_server_that_the_game_may_not_ask_stops_the_start(string key, string address)
    {
        // With two dollar signs, doubled braces hold values and the single outer ones belong to
        // the JSON.
        using var run = new GameRun(("wynconfig.txt", $$"""{"{{key}}": "{{address}}"}"""));
        var failure = Assert.Throws<StartFailure>(GameSetup.CheckFiles);
        Assert.Contains($"The {key} \"{address}\"", failure.Message);
    }
}

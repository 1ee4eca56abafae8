namespace Linxi.Game.Tests;

public sealed class EditionTests
{
    [Theory]
    [InlineData("", "Linxi", true, false)]
    [InlineData("{}", "Linxi", true, false)]
    [InlineData("""{"GameName": "Other", "haveThirdPay": false, "aKeyOfAnOlderEdition": 1, "wxCode": " "}""", "Other", false,
        false)]
    [InlineData("""{"wxCode": "wx1"}""", "Linxi", true, true)]
    public void What_the_file_lacks_keeps_its_default(string text, string name, bool sellsLargePacks, bool sharesInChats)
    {
        using var run = new GameRun(("wynconfig.txt", text));
        Assert.Equal((name, sellsLargePacks, sharesInChats, Constants.VERSION),
            (ChinaConfigure.GameName, ChinaConfigure.HaveThirdPartPay, Constants.IsShowWxShare, ChinaConfigure.VersionName));
    }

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
}

/*
 * Tests the text requests over GET and POST: how a reply becomes text or an error, which callback
 * ends a request, and how parameters and the player's id are treated. A scripted server supplies
 * the reply, and a null reply plays the part of a time-out.
 */
namespace Linxi.Game.Tests;

public sealed class WebRequestTests
{
    /// <summary>
    /// GET trims the reply, byte order mark included, before it judges it, while POST keeps it as
    /// it came. So "  error taken" is an error for GET but a success for POST, and a reply that
    /// starts with "null" is "No Data" for GET alone.
    /// </summary>
    [Theory]
    [InlineData("\uFEFF1.2 ", "1.2", "", "\uFEFF1.2 ", "")]
    [InlineData("nullify", "nullify", "No Data", "nullify", "")]
    [InlineData("  error taken", "error taken", "error taken", "  error taken", "")]
    [InlineData("error taken", "error taken", "error taken", "error taken", "error taken")]
    [InlineData("500", "", "HTTP 500", "", "HTTP 500")]
    [InlineData(null, "", "Request Time Out", "", "Request Time Out")]
    public void A_reply_is_read_and_ends_the_request_once(
        string? reply, string text, string error, string posted, string postError)
    {
        using var run = new ScriptedServer(_ => reply).StartGame();
        var ends = new List<(string, string, bool)>();
        WebTextRequest.Request("https://a.b/?c", End, Fail);
        WebTextRequestPost.Request("https://a.b/?c", "body", End, Fail);
        WebTextRequest.Request("https://a.b/?c", null, null);
        run.Play(7);
        // Exactly two entries are expected, GET first, so neither request may call both callbacks
        // or one of them twice.
        Assert.Equal([(text, error, error == ""), (posted, postError, postError == "")], ends);
        Assert.Empty(Scene.Roots);

        void End(WebTextRequest request) => ends.Add((request.text, request.error, true));
        void Fail(WebTextRequest request) => ends.Add((request.text, request.error, false));
    }

    [Fact]
    public void Parameters_are_encoded_and_no_log_or_object_names_the_player()
    {
        var server = new ScriptedServer(_ => "500");
        using var run = server.StartGame();
        string logged = "";
        Log.Written += Note;
        Profile.LoadAll();
        run.LoadScene(GameSetup.FirstScene);
        ServerLog.INSTANCE.LogToServer("order", 0, 1, "paid");
        Claims.Request("i?k=dlyrwd&para=", Profile.userID, "", "cash,1");
        WebTextRequest.Request(WebURLUtil.Address(WebURLUtil.GiftCodeServer, "q?k=gift&para=", "a&b=c d#é"), null, null);
        run.Until(() =>
        {
            // This is checked during the wait, because objects that carry a request may be gone
            // once it has ended.
            Assert.DoesNotContain(Scene.Roots, root => root.Name.Contains(Profile.userID));
            return server.Requests.Count(request => request.Url.Contains(Profile.userID)) >= 2;
        });
        run.Play(2);
        Log.Written -= Note;

        // Without the encoding, the & in the value would end the parameter early and the # would
        // cut off the rest of the address.
        Assert.Contains(server.Requests, request => request.Url.Contains("para=a%26b%3Dc%20d%23%C3%A9&ran="));
        Assert.DoesNotContain(Profile.userID, logged);

        void Note(LogLine line) => logged += line.Text;
    }
}

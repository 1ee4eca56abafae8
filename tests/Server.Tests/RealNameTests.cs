using System.Text.Json;

namespace Linxi.Server.Tests;

public sealed class RealNameTests
{
    [Fact]
    public void A_ticket_becomes_an_identity_when_it_is_due()
    {
        using var server = new TestServer();
        var (ticket, person) = Ask("/verify/id", """{"idNumber":"11010519491231002x","realName":"李明"}""");
        Assert.Equal("", person);

        server.Now += TimeSpan.FromSeconds(59);
        Assert.Equal((ticket, ""), Ask($"/check/qh?ai={ticket}", "111"));
        server.Now += TimeSpan.FromSeconds(1);
        (ticket, person) = Ask($"/check/qh?ai={ticket}", "111");
        Assert.Equal("", ticket);
        Assert.NotEqual("", person);

        (string, string) Ask(string target, string body)
        {
            var reply = JsonDocument.Parse(server.Answer("POST", target, body).Text).RootElement;
            return (reply.GetProperty("ai").GetString()!, reply.GetProperty("pi").GetString()!);
        }
    }

    [Theory]
    [InlineData("110105194912310021")]
    [InlineData("110105194913310021")]
    [InlineData("110105299912310020")]
    [InlineData("1101051949123100")]
    public void A_number_needs_a_real_birth_date_and_its_check_sign(string number)
    {
        using var server = new TestServer();
        string body = $$"""{"idNumber":"{{number}}","realName":"李明"}""";
        Assert.Contains("\"ai\":\"\",\"pi\":\"\"", server.Answer("POST", "/verify/id", body).Text);
    }
}

using System.Net;
using Microsoft.AspNetCore.Http;

namespace Linxi.Server.Web;

/// <summary>An invalid command line; the message explains it in one sentence.</summary>
public sealed class WrongOption(string sentence) : Exception(sentence);

public sealed record HostingOptions
{
    public const string Help = """
        Hosts Linxi's game server. Options, with their defaults in brackets:
          --data FOLDER       where the players are kept; needed
          --content FOLDER    the game's content, whose folder "server" holds the calendar (content)
          --urls URLS         where it listens, separated by ";" (http://127.0.0.1:5080)
          --proxy ADDRESS     trust this proxy's headers about its clients; they are ignored otherwise
          --remove NAME       take everybody of that name off the boards, and exit; the server may go on running
          --operator-codes    answer gift codes that make testers and open every map
          --no-limits         let every address send as much as it likes, and any score, for measurements and bots
          --help              show this list
        """;

    public string Data { get; init; } = "";
    public string Content { get; init; } = "content";
    public string Urls { get; init; } = "http://127.0.0.1:5080";
    public IPAddress? Proxy { get; init; }
    public string? Remove { get; init; }
    public bool OperatorCodes { get; init; }
    public bool NoLimits { get; init; }
    public bool ShowHelp { get; init; }

    public static HostingOptions Read(IEnumerable<string> arguments)
    {
        var options = new HostingOptions();
        var words = new Queue<string>(arguments);
        while (words.TryDequeue(out string? name))
        {
            options = name switch
            {
                "--data" => options with { Data = Value() },
                "--content" => options with { Content = Value() },
                "--urls" => options with { Urls = CheckedUrls(Value()) },
                "--proxy" => options with { Proxy = Address(Value()) },
                "--remove" => options with { Remove = Value(isAnything: true) },
                "--operator-codes" => options with { OperatorCodes = true },
                "--no-limits" => options with { NoLimits = true },
                "--help" => options with { ShowHelp = true },
                _ => throw new WrongOption($"There is no option \"{name}\"; --help lists them all."),
            };

            // Players choose their names as they like.
            string Value(bool isAnything = false) => words.TryDequeue(out string? value) && (isAnything || !value.StartsWith("--"))
                ? value
                : throw new WrongOption($"{name} must be followed by a value.");
        }
        return options.Data == "" && !options.ShowHelp
            ? throw new WrongOption("Say where the players are kept: ./serve --data FOLDER")
            : options;
    }

    static string CheckedUrls(string urls)
    {
        foreach (string url in urls.Split(';'))
        {
            if (url.StartsWith("https:", StringComparison.OrdinalIgnoreCase))
                throw new WrongOption("The server speaks http only. For https put a proxy before it, as the README shows.");
            if (!CanListenAt(url))
                throw new WrongOption($"--urls takes addresses such as http://127.0.0.1:5080, not \"{url}\".");
        }
        return urls;
    }

    // With the name of a computer, the framework would listen on all of its addresses.
    static bool CanListenAt(string url)
    {
        try
        {
            return BindingAddress.Parse(url) is { Scheme: "http", PathBase: "", Port: >= 0 and <= IPEndPoint.MaxPort } address
                && (address is { Host: "*" or "+" } or { Host: "localhost", Port: > 0 }
                    || IPAddress.TryParse(address.Host, out _));
        }
        catch (FormatException)
        {
            return false;
        }
    }

    // The framework reads "1.2.3" as 1.2.0.3.
    static IPAddress Address(string text) =>
        IPAddress.TryParse(text, out var address) && (text.Contains(':') || text == address.ToString())
            ? address
            : throw new WrongOption($"--proxy takes an address such as 127.0.0.1, not \"{text}\".");
}

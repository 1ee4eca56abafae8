/*
 * Runs GameServer inside the test's own process and hands it requests without HTTP. Get and Post
 * build the target with Address, pass it through Answer and keep only the text of the reply. What
 * the server logs gathers in Faults, and its time stands at Saturday until a test sets Now.
 */
using System.Text;

namespace Linxi.Server.Tests;

/// <summary>A server on the calendar of these tests, whose clock moves only by hand.</summary>
sealed class TestServer : IDisposable
{
    public const string Player = "0a1b2c3d-player-one", Other = "4e5f6a7b-player-two";

    /// <summary>The sixth day of the tenth run of the activity "bridge".</summary>
    public static readonly DateTimeOffset Saturday = new(2026, 3, 14, 12, 0, 0, TimeSpan.FromHours(8));

    public static readonly string Content = Path.Combine(AppContext.BaseDirectory, "Content");

    readonly ManualTimeProvider clock = new();
    readonly GameServer server;

    /// <summary>
    /// Faults is initialized before this body runs, so its Add can be handed over as the log. The
    /// default limit, 1 &lt;&lt; 30, is 1 GiB.
    /// </summary>
    public TestServer(string? database = null, string? calendar = null, long largest = 1 << 30) =>
        server = new(new(calendar ?? Path.Combine(Content, "server"))
        {
            Database = database,
            LargestDatabase = largest,
            Bundles = Path.Combine(Content, "bundles"),
            Time = clock,
            Log = Faults.Add,
        });

    public List<string> Faults { get; } = [];

    public DateTimeOffset Now { get => clock.Now; set => clock.Now = value; }

    public GameServer Server => server;

    public Reply Answer(string method, string target, string body = "", string claim = "", string language = "en") =>
        server.Answer(new(method, target)
        {
            Body = Encoding.UTF8.GetBytes(body),
            Claim = claim,
            Language = language,
            Origin = "http://linxi.test",
        });

    /// <summary>Answers a request as the game writes it: "q?k=time", and a parameter if there is one.</summary>
    public string Get(string key, string parameter = "", string claim = "") =>
        Answer("GET", Address(key, parameter), claim: claim).Text;

    public string Post(string key, string parameter, string body, string claim = "") =>
        Answer("POST", Address(key, parameter), body, claim).Text;

    /// <summary>
    /// The key must already hold a "?", since the rest is joined with "&amp;". For "i?k=dlyrwd" and
    /// "a b" the query becomes k=dlyrwd&amp;para=a%20b, followed by ran.
    /// </summary>
    public static string Address(string key, string parameter = "")
    {
        string para = parameter == "" ? "" : "&para=" + Uri.EscapeDataString(parameter);
        return $"/webcache/linxi/main/{key}{para}&ran=202603141200001234";
    }

    public void Dispose() => server.Dispose();

    sealed class ManualTimeProvider : TimeProvider
    {
        public DateTimeOffset Now = Saturday;

        /// <summary>
        /// Only the time of day is replaced; timers and timestamps of TimeProvider still follow the
        /// system.
        /// </summary>
        public override DateTimeOffset GetUtcNow() => Now;
    }
}
